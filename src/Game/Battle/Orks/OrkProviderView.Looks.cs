using SkiaSharp;

namespace Brimvale.Controls.Views;

public sealed partial class OrkProviderView
{
    private const float SquashSeconds = 0.25f;
    private const float AppearSeconds = 0.2f;
    private static readonly SKColor tapColor = new(0xffffe27a);

    private float _sinceBlow = SquashSeconds;
    private float _age;

    public required Figure Figure { get; init; }

    public required ProgressBar Health { get; init; }

    /// <summary>From the ground to where blows land, in design pixels.</summary>
    private float BlowHeight => 85 * Figure.SizeInPlay / 0.65f;

    /// <summary>An enemy as content names him: a figure and its skin.</summary>
    public static OrkProviderView Build(string asset)
    {
        var figure = Figure.Of(asset);
        var health = new ProgressBar { FillPicture = "interface/bar-fill-red" };
        var ork = new OrkProviderView { Figure = figure, Health = health };
        _ = new SceneObject("Ork",
            ork,
            new SceneObject("Figure", figure),
            new SceneObject("Health", health) { Position = new(0, 1.85f), Active = false });
        return ork;
    }

    private void Appear()
    {
        Figure.Happened += OnHappened;
        Object.Alpha = _age = 0;
    }

    /// <summary>A tap of the player's weapon.</summary>
    public void Hit(double damage)
    {
        if (!IsFighting || IsDead) return;
        Figure.Play("hit").Then(ContinueWithLastAction);
        ShowBlow(damage, tapColor, 46);
    }

    /// <summary>A knight's blow.</summary>
    public void ShowBlow(double damage) => ShowBlow(damage, SKColors.White, 36);

    private void ShowBlow(double damage, SKColor color, float size)
    {
        _sinceBlow = 0;
        Figure.Flash.Show();
        if (BattlefieldView.Current.Live() is { } field) field.ShowBlow(Object, BlowHeight, damage, color, size);
    }

    protected override void OnFrame()
    {
        if (IsFighting) Health.SetProgessFillAmount((float)(HP / _maxHP * 100));
        if (_age < AppearSeconds)
        {
            _age += Time.Delta;
            Object.Alpha = Math.Min(_age / AppearSeconds, 1);
        }
        if (_sinceBlow >= SquashSeconds) return;
        _sinceBlow += Time.Delta;
        var squash = 0.15f * (1 - Ease.OutBack(Math.Min(_sinceBlow / SquashSeconds, 1)));
        Figure.Object.Scale = new Vector2(1 + squash, 1 - squash);
    }

    private void Fall()
    {
        BattlefieldView.PlaySound("OrkDie", Object);
        Figure.Play("die").Then(DestroyObject);
    }

    private void OnHappened(string what)
    {
        switch (what)
        {
            case "hit":
                BattlefieldView.PlaySound("OrkPunch", Object);
                break;
            case "swoosh":
                BattlefieldView.PlaySound("OrkSwoosh", Object);
                break;
            case "screenshake":
                BattlefieldView.PlaySound("OrkHitGround", Object);
                if (BattlefieldView.Current.Live() is { } field) field.Shake(Object);
                break;
            case "fall":
                BattlefieldView.PlaySound("OrkFall", Object);
                BattlefieldView.Current.Live()?.Dust(Object, Figure.SizeInPlay);
                break;
        }
    }
}
