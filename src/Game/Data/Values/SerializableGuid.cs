namespace Brimvale;

/// <summary>
/// An identifier kept as its text. <c>==</c> compares exactly and takes a missing text for an empty one;
/// <see cref="Equals(SerializableGuid)"/> ignores case.
/// </summary>
public struct SerializableGuid(string? value) : IEquatable<SerializableGuid>
{
    public string? _value = value;

    public string? Value { readonly get => _value; set => _value = value; }

    public static SerializableGuid New() => Guid.NewGuid();

    public static implicit operator SerializableGuid(Guid id) => new(id.ToString());

    public static implicit operator SerializableGuid(string? text) => new(text);

    public static implicit operator Guid(SerializableGuid id) =>
        string.IsNullOrEmpty(id._value) ? Guid.Empty : Guid.Parse(id._value);

    public static implicit operator string(SerializableGuid id) => id._value ?? "";

    public static bool operator ==(SerializableGuid left, SerializableGuid right) => (string)left == (string)right;

    public static bool operator !=(SerializableGuid left, SerializableGuid right) => !(left == right);

    public readonly bool IsEmpty() => string.IsNullOrEmpty(_value) || _value == Guid.Empty.ToString();

    public readonly bool Equals(SerializableGuid other) =>
        string.Equals(_value, other._value, StringComparison.OrdinalIgnoreCase);

    public override readonly bool Equals(object? obj) => obj is SerializableGuid other && _value == other._value;

    public override readonly int GetHashCode() => _value?.GetHashCode() ?? 0;

    public override readonly string ToString() => string.IsNullOrEmpty(_value) ? "" : Guid.Parse(_value).ToString();
}
