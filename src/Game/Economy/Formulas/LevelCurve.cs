namespace Brimvale;

/// <summary>A stretch of levels between two milestones.</summary>
public sealed class FactoryValues
{
    /// <summary>Growth a level, as a part of the first level's value.</summary>
    public float slope { get; set; }

    public int countUpgLevel { get; set; } = 25;
    public double segmentScaling { get; set; } = 1;

    /// <summary>The next segment's start as a multiple of this one's end.</summary>
    public double segmentStepScaling { get; set; } = 1;

    public double minValue { get; set; }
    public double maxValue { get; set; }

    public FactoryValues Clone() => (FactoryValues)MemberwiseClone();
}

/// <summary>What sets the curve that begins at a segment apart from the one before.</summary>
public sealed class FactoryModifiers
{
    public double slopeMultiplier { get; set; } = 1;
    public float curvature { get; set; } = 1;
    public float discount { get; set; } = 1;
}

/// <summary>
/// Values by level in segments. Each field, collector or knight has its own curve: it begins in the segment of its index and
/// runs on through those that follow.
/// </summary>
/// <param name="steps">1: a segment grows by parts of its first value; 0: by its slope as it stands.</param>
public sealed class LevelCurve(List<FactoryValues> segments, List<FactoryModifiers> modifiers, double start, int steps)
{
    /// <summary>The value of a curve at a level, counted from 1.</summary>
    public double GetResult(int index, int level)
    {
        var at = FindSegment(segments, index, level) is var found and >= 0 ? found : 0;
        var segment = segments[at];
        var before = 0;
        for (var k = index; k < at; k++) before += segments[k].countUpgLevel;
        var position = (level - before - 1) / (double)segment.countUpgLevel;

        var end = (segment.minValue + (segment.minValue * steps + (1 - steps)) * (segment.slope * segment.countUpgLevel)) * segment.segmentScaling;
        var multiplier = 1.0;
        for (var k = 0; k < index; k++) multiplier *= modifiers[k].slopeMultiplier;
        var full = multiplier * modifiers[index].slopeMultiplier;
        var first = at > index ? segment.minValue * full : segment.minValue * multiplier * modifiers[at].discount;
        return first + (full * end - first) * Math.Pow(position, modifiers[index].curvature);
    }

    /// <summary>Lets each segment begin where the one before ends.</summary>
    public void SetBounds()
    {
        for (var i = 0; i < segments.Count; i++)
        {
            var segment = segments[i];
            segment.minValue = i == 0 ? start : segments[i - 1].maxValue * segments[i - 1].segmentStepScaling;
            segment.maxValue = segment.segmentScaling
                * (segment.minValue + (segment.minValue * steps + (1 - steps)) * segment.slope * segment.countUpgLevel);
        }
    }

    /// <summary>The segment that holds a level of a curve; -1 when the level lies beyond them all.</summary>
    public static int FindSegment(List<FactoryValues> segments, int index, int level)
    {
        for (var k = 0; k < index; k++) level += segments[k].countUpgLevel;
        var sum = 0;
        for (var j = 0; j < segments.Count; j++)
            if ((sum += segments[j].countUpgLevel) >= level) return j;
        return -1;
    }
}
