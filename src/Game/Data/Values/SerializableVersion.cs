namespace Brimvale;

public struct SerializableVersion(int major, int minor, int build)
    : IEquatable<SerializableVersion>, IComparable<SerializableVersion>
{
    public int Major = major;
    public int Minor = minor;
    public int Build = build;

    public static implicit operator Version(SerializableVersion value) => new(value.Major, value.Minor, value.Build);

    public static implicit operator SerializableVersion(Version value) => new(value.Major, value.Minor, value.Build);

    public static bool operator ==(SerializableVersion left, SerializableVersion right) => left.Equals(right);

    public static bool operator !=(SerializableVersion left, SerializableVersion right) => !left.Equals(right);

    public static bool operator <(SerializableVersion left, SerializableVersion right) => left.CompareTo(right) < 0;

    public static bool operator >(SerializableVersion left, SerializableVersion right) => left.CompareTo(right) > 0;

    public static bool operator <=(SerializableVersion left, SerializableVersion right) => left.CompareTo(right) <= 0;

    public static bool operator >=(SerializableVersion left, SerializableVersion right) => left.CompareTo(right) >= 0;

    public readonly int CompareTo(SerializableVersion other) =>
        (Major, Minor, Build).CompareTo((other.Major, other.Minor, other.Build));

    public readonly bool Equals(SerializableVersion other) => CompareTo(other) == 0;

    public override readonly bool Equals(object? obj) => obj is SerializableVersion other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(Major, Minor, Build);

    public override readonly string ToString() => $"[{Major}, {Minor}, {Build}]";
}
