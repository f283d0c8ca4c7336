using Brimvale.Controls.Views;

namespace Brimvale;

/// <summary>The figure on a tower. Each of its spells hurts whoever stands foremost.</summary>
public sealed class SpecialFighter : Component
{
    private readonly MagicLook _look;

    private SpecialFighter(Magus magus) => (Magus, _look) = (magus, MagicLook.Of(magus.Config!.AssetRef));

    public Magus Magus { get; }

    public required Figure Body { get; init; }

    public required MagicFlight Magic { get; init; }

    /// <summary>Crowns would make him better.</summary>
    public required Box Exclamationmark { get; init; }

    public static SceneObject Build(Magus magus)
    {
        var body = new Figure(magus.Config!.AssetRef);
        var mark = Kit.Alert();
        mark.Position = new(40, -150);
        var magic = new MagicFlight(MagicLook.Of(magus.Config.AssetRef));
        return new SceneObject("Fighter",
            new SpecialFighter(magus) { Body = body, Magic = magic, Exclamationmark = mark },
            new SceneObject("Body", body),
            new SceneObject("Mark", mark) { ChildSpace = Space.Canvas },
            magic.Build());
    }

    public void SetState(MagusData.State state)
    {
        if (state == MagusData.State.magic) Body.Keep("attack");
        else Body.Keep("idle");
        if (state != MagusData.State.magic) Magic.Stop();
    }

    protected override void OnCreated()
    {
        Body.Happened += OnHappened;
        InGameNotificationService.Bind_OnSuperCashEarned(BootExclamationMark);
    }

    protected override void OnStarted() => BootExclamationMark();

    private void BootExclamationMark() => Exclamationmark.Active = Magus.Config is { } config && Array.Exists(config.Improvements, BoostResearchService.CanPurchaseAny);

    private void OnHappened(string what)
    {
        if (what != "magic") return;
        var damage = Magus.Attack() * Body.Playing.Length;
        BattlefieldView.PlaySound(_look.FlashSound, Object);
        // Those on the right tower are the heavy ones; a boss is worth all their strength.
        if (!Magus.IsLeft && Controls.Battlefield.GetBattlefieldState() is { IsBossFight: true }) BattlefieldView.Tremble(Object, 9, 0.5f);
        if (Controls.Battlefield.FindForemostEnemy() is { } enemy) Magic.Strike(enemy, damage);
    }
}
