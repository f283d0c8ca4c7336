namespace Brimvale.Engine;

/// <summary>How an object's position counts. Pictures always count in design pixels, y down; only positions differ.</summary>
public enum Space
{
    /// <summary>World units, y up.</summary>
    World,

    /// <summary>Design pixels, y down.</summary>
    Canvas,
}
