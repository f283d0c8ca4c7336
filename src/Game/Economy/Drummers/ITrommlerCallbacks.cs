namespace Brimvale;

/// <summary>The drummers as their popup knows them.</summary>
public interface ITrommlerCallbacks;
