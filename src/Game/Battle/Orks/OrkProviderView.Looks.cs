namespace Brimvale.Controls.Views;

public sealed partial class OrkProviderView
{
    private const float SquashSeconds = 0.25f;

    /// <summary>However many strike him, he flinches no more often: a whole army would make him flicker.</summary>
    private const float FlinchSeconds = 0.35f;
    private const float AppearSeconds = 0.2f;

    /// <summary>Between two numbers over the same enemy.</summary>
    private const float NumberSeconds = 0.4f;

    /// <summary>In units: a giant needs more room before the knights.</summary>
    private const float GiantDistance = 1.75f;
    private const int MiddleRow = 1;

    private float _sinceFlinch = FlinchSeconds;
    private double _blows;
    private float _sinceNumber;
    private float _age;
    private SceneObject? _stars;

    public required Figure Figure { get; init; }

    public required ProgressBar Health { get; init; }

    /// <summary>A boss stands before all rows at once, in their middle.</summary>
    private bool IsGiant => Figure.SizeInPlay > 1;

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

    /// <summary>Where magic comes down on him, in the world.</summary>
    public Vector2 Crown => Figure.Object.WorldPosition + new Vector2(0, 1.35f * BlowHeight / SceneObject.PixelsPerUnit);

    /// <summary>Magic keeps a giant from striking.</summary>
    private bool IsStunned => _stars is { Active: true } && Figure.Has("stunned");

    /// <summary>Stars circle over him as long as a special fighter works his magic.</summary>
    private void FeelMagic(bool isFelt)
    {
        if (isFelt == (_stars?.Active ?? false)) return;
        _stars ??= Figure.Object.Add(new SceneObject("Stars", new CirclingStars(0.6f * BlowHeight)) { Position = new(0, 2.1f * BlowHeight / SceneObject.PixelsPerUnit) });
        _stars.Active = isFelt;
        ContinueWithLastAction();
    }

    private void Appear()
    {
        Figure.Happened += OnHappened;
        Object.Alpha = _age = 0;
    }

    /// <summary>A tap of the player's weapon, which tells its damage itself.</summary>
    public void Hit()
    {
        if (!IsFighting || IsDead) return;
        Figure.Play("hit").Then(ContinueWithLastAction);
        ShowBlow(0);
    }

    /// <summary>Somebody's blow lands here.</summary>
    public void ShowBlow(double damage)
    {
        _blows += damage;
        BattlefieldView.Current.Live()?.ShowBlow(Figure.Object, BlowHeight);
        if (_sinceFlinch < FlinchSeconds) return;
        _sinceFlinch = 0;
        Figure.Flash.Show();
    }

    /// <summary>Blows that fall close together make one number.</summary>
    private void CountBlows()
    {
        _sinceNumber += Time.Delta;
        if (_blows == 0 || _sinceNumber < NumberSeconds) return;
        _sinceNumber = 0;
        BattlefieldView.Current.Live()?.ShowDamage(Figure.Object, 2 * BlowHeight, _blows);
        _blows = 0;
    }

    protected override void OnFrame()
    {
        CountBlows();
        if (IsFighting) Health.SetProgessFillAmount((float)(HP / _maxHP * 100));
        if (_age < AppearSeconds)
        {
            _age += Time.Delta;
            Object.Alpha = Math.Min(_age / AppearSeconds, 1);
        }
        if (_sinceFlinch >= FlinchSeconds) return;
        _sinceFlinch += Time.Delta;
        var squash = 0.15f * (1 - Ease.OutBack(Math.Min(_sinceFlinch / SquashSeconds, 1)));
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
                BattlefieldView.Current.Live()?.ShowParry(Figure.Object, BlowHeight);
                break;
            case "swoosh":
                BattlefieldView.PlaySound("OrkSwoosh", Object);
                break;
            case "screenshake":
                BattlefieldView.PlaySound("OrkHitGround", Object);
                if (BattlefieldView.Current.Live() is { } field) field.Shake(Figure.Object);
                break;
            case "fall":
                BattlefieldView.PlaySound("OrkFall", Object);
                if (IsGiant) BattlefieldView.Current.Live()?.Celebrate(Figure.Object);
                else BattlefieldView.Current.Live()?.Dust(Figure.Object);
                break;
        }
    }
}
