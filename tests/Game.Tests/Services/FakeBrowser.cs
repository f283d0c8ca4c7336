namespace Brimvale.Tests;

/// <summary>Opens nothing, and remembers what it was asked for.</summary>
public sealed class FakeBrowser : Browser
{
    public string? Opened { get; private set; }

    public bool Answers { get; set; } = true;

    protected override Task<bool> Start(string address)
    {
        Opened = address;
        return Task.FromResult(Answers);
    }
}
