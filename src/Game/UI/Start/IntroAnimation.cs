namespace Brimvale;

/// <summary>How it all began: told once, before the first kingdom is seen.</summary>
public sealed class IntroAnimation : StoryAnimation
{
    private const float Nap = 12;
    private const float Harvest = 14;
    private const float End = 17;

    protected override IReadOnlyList<(string Name, float Time)> EventTimes { get; } =
    [
        ("01_start", 0), ("02_stop", 2.6333f), ("03_start", 2.6667f), ("04_stop", 5.6333f), ("05_start", 5.6667f),
        ("06_stop", 9.3f), ("07_start", 9.3333f), ("08_stop", 10.6333f), ("09_start", 10.6667f), ("10_stop", Nap), ("11_start", Harvest),
    ];

    protected override IReadOnlyList<float> Pictures { get; } = [0, 2.6667f, 5.6667f, 9.3333f, Nap, Harvest, End];

    protected override string SoundOf(int picture) => $"Intro{picture + 1}";

    protected override Box Show(int picture)
    {
        switch (picture)
        {
            case 0:
                Say("Intro_03Top");
                return IntroPictures.BuildHappyKingdom();
            case 1:
                Say("Intro_03Bottom");
                return IntroPictures.BuildPie();
            case 2:
                Say("Intro_07Top");
                return IntroPictures.BuildCrash();
            case 3:
                Say("Intro_09Top");
                return IntroPictures.BuildFeast();
            case 4:
                Say("Intro_15Top", "Intro_15Bottom");
                return IntroPictures.BuildNight();
            default:
                Say("Intro_17Top");
                return IntroPictures.BuildMorning();
        }
    }

    public static Box Build() => new IntroAnimation().BuildStage("Intro", Depth.Intro);
}
