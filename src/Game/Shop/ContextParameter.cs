namespace Brimvale;

/// <summary>What the shop's confirm popup shows: the product and texts for its placeholders.</summary>
public readonly record struct ContextParameter(string productId, bool IsADGift = false, Dictionary<string, string>? parameter = null);
