namespace Brimvale.Bots.Greedy;

/// <summary>Something worth gold.</summary>
/// <param name="Price">Gold.</param>
/// <param name="Payback">Seconds until it has earned its price; a measure of how much the player wants it.</param>
/// <param name="Buy">Goes and buys it; false when that didn't work.</param>
internal readonly record struct Wish(string Name, double Price, double Payback, Func<bool> Buy);
