namespace Brimvale;

/// <summary>A jester with a gift, now and then.</summary>
public sealed class Joker : Component
{
}
