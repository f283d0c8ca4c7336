namespace Brimvale;

/// <summary>The text (or each text of the list) is the id of a localised text. An empty one names none.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class TextIdAttribute : Attribute;

/// <summary>The text (or each text of the list) names a sound of <c>content/sounds</c>. An empty one names none.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class SoundAttribute : Attribute;
