using System.Numerics;
using System.Text.Json;

namespace Brimvale.Engine;

/// <summary>How a part stands on its pivot.</summary>
internal readonly record struct PartPose(float Turn, Vector2 Shift, Vector2 Size)
{
    public static readonly PartPose Still = new(0, Vector2.Zero, Vector2.One);

    /// <summary>From [degrees, x, y, size x, size y]; what is left out stays.</summary>
    public static PartPose Read(JsonElement values)
    {
        float At(int index, float otherwise) => index < values.GetArrayLength() ? values[index].GetSingle() : otherwise;
        return new PartPose(At(0, 0), new Vector2(At(1, 0), At(2, 0)), new Vector2(At(3, 1), At(4, 1)));
    }

    public static PartPose Between(in PartPose from, in PartPose to, float t) =>
        new(from.Turn + (to.Turn - from.Turn) * t, from.Shift + (to.Shift - from.Shift) * t, from.Size + (to.Size - from.Size) * t);

    public Matrix3x2 On(Vector2 pivot)
    {
        var place = pivot + Shift;
        var (sin, cos) = Turn == 0 ? (0, 1) : MathF.SinCos(Turn * (MathF.PI / 180));
        return new Matrix3x2(cos * Size.X, sin * Size.X, -sin * Size.Y, cos * Size.Y, place.X, place.Y);
    }
}
