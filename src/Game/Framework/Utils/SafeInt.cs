namespace Halcyforge.Utils;

/// <summary>A number that never lies in memory as it is, so that nobody finds it there by searching.</summary>
public readonly struct SafeInt
{
    private readonly int _offset;
    private readonly int _value;

    public SafeInt(int value)
    {
        _offset = Random.Shared.Next(-1000, 1000);
        _value = value + _offset;
    }

    public int GetValue() => _value - _offset;

    public override string ToString() => $"{GetValue()}";

    public static SafeInt operator +(SafeInt a, SafeInt b) => new(a.GetValue() + b.GetValue());
}
