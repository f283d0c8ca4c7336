namespace Brimvale;

/// <summary>The text (or each text of the list) is the id of a localised text. An empty one names none.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class TextIdAttribute : Attribute;

/// <summary>The text (or each text of the list) names a sound of <c>content/sounds</c>. An empty one names none.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class SoundAttribute : Attribute;

/// <summary>The text (or each text of the list) is a product of the shop. An empty one names none.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class ProductAttribute : Attribute;

/// <summary>The text names a figure of <c>content/art/figures</c>, after a slash its skin. An empty one names none.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class FigureAttribute : Attribute;
