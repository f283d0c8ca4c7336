using SkiaSharp;

namespace Brimvale;

/// <summary>Sits down on a field until somebody taps him. Then he is carried off to the prison.</summary>
public sealed class Robber(Parcel parcel) : Visitor
{
    private const float Size = 0.84f;
    private const float RageSeconds = 3;
    private const float PopSeconds = 0.35f;
    private const int Coins = 8;

    private readonly Figure _figure = new("ork-robber");
    private readonly SceneObject _ork = new("Ork") { Active = false };
    private double _comesAt;

    protected override SKRect Body { get; } = new(-80, -150, 95, 16);

    /// <summary>The first field is never robbed.</summary>
    private bool CanCome => parcel.data is { id: > 0, parcelState: ParcelData.ParcelState.active };

    protected override void OnEnabled()
    {
        Rest();
        base.OnEnabled();
    }

    /// <summary>Whoever loses his field, for another card or for good, makes room for the others of the band.</summary>
    protected override void OnDisabled()
    {
        Motion.Cancel(Object);
        IsHere = false;
        _ork.Live()?.Active = false;
        RobberBand.RemoveActiveRobber(this);
    }

    protected override bool WantsToCome()
    {
        if (Time.Now < _comesAt) return false;
        if (CanCome && RobberBand.GetPermission()) return true;
        Rest();
        return false;
    }

    protected override void Come()
    {
        RobberBand.AddActiveRobber(this);
        SoundFX.PlaySound("RobberAppear");
        parcel.Effects.Dust(parcel.Effects.PlaceOf(Object), 6, 1.6f);
        Motion.Cancel(_ork);
        _ork.Active = true;
        _ork.Scale = Vector2.Zero;
        _ork.Resize(1, PopSeconds).With(Ease.OutBack);
        BeIdle();
    }

    private void BeIdle()
    {
        _figure.Play("idle");
        Delay(RageSeconds, () => _figure.Play("angry", loop: false).Then(BeIdle));
    }

    protected override void OnTapped()
    {
        Motion.Cancel(Object);
        CoinBlast.SetCoinBlast(Object.WorldPosition + Vector2.UnitY, CoinBlast.CoinType.money, Coins, true);
        SoundFX.PlaySound("RobberCaught");
        parcel.Effects.Hit(parcel.Effects.PlaceOf(Object) - new Vector2(0, 80), 2);
        _figure.Play("hit").Then(() => _ork.Resize(Vector2.Zero, PopSeconds / 2).With(Ease.InBack).Then(() => _ork.Active = false));
        RobberBand.RemoveActiveRobber(this);
        Rest();
        DataService.PayInMoney(Reward);
        FirebaseManager.SetCustomEvent("thief_tap");
        QuestService.UpdateThieveQuest();
        AchievementService.AddTaskProgress(AchievementService.QuestTypeToTask(Quest.QuestType.thief), 1);
        ThiefService.OnThiefCatched(parcel);
    }

    private static double Reward
    {
        get
        {
            var research = BoostResearchService.GetEffectPower(BoostResearchType.ThiefRewardIncrease, 0);
            return DataService.data.simlpeIdleCash * GameDataService.GameConfig.RewardConfig.ThiefSeconds * (research > 0 ? research : 1);
        }
    }

    private void Rest()
    {
        var range = ValueLibrary.Instance!.ThiefCooldownTimeRange;
        _comesAt = Time.Now + float.Lerp(range.X, range.Y, Chance.Random.NextSingle()) / BoostResearchService.GetEffectPower(BoostResearchType.ThiefProbability, 1);
    }

    public SceneObject Build(Vector2 place)
    {
        _figure.Size = Size / _figure.SizeInPlay;
        _ork.Add(_figure);
        return new SceneObject("Robber", this, _ork) { Position = place };
    }
}
