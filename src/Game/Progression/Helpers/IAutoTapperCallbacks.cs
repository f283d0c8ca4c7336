namespace Brimvale;

/// <summary>The auto-tapper as its popup knows it.</summary>
public interface IAutoTapperCallbacks;
