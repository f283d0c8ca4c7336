using Brimvale.Controls.Views;

namespace Brimvale;

public sealed partial class Weapon
{
    /// <summary>Whoever has struck so often knows how.</summary>
    private const int Lesson = 10;

    /// <summary>Around <see cref="middle"/>, in design pixels.</summary>
    private const float Reach = 120;
    private const float FlySeconds = 0.5f;
    private const float HandDelay = 2;

    private static readonly Vector2 middle = new(16, -50);
    private static readonly string[] swordSounds = ["Sword1", "Sword2", "Sword3", "Sword4"];

    private readonly SoundSource[] _swords = Array.ConvertAll(swordSounds, SoundFX.Source);
    private readonly Figure _blast = new("blast");

    /// <summary>Points at the weapon in the tutorial.</summary>
    public SceneObject hand { get; } = new("Hand", new Sprite("icons/hand")) { Position = new(0.75f, 0.1f), Active = false };

    private Figure Figure { get; } = new("tap-weapon");

    public SceneObject Build(Vector2 position)
    {
        Figure.Happened += what =>
        {
            if (what != "hit") return;
            _blast.Active = true;
            _blast.Play("burst").Then(() => _blast.Active = false);
        };
        return new SceneObject("Weapon",
            this,
            new SceneObject("Figure", Figure),
            new SceneObject("Blast", _blast) { Position = new(0.9f, 0.3f), Active = false },
            hand)
        { Position = position };
    }

    private void Strike()
    {
        if (!DoNotCountAsTap) (_lastTap, _strikes) = (Time.Now, _strikes + 1);
        Controls.Battlefield.HitWithWeapon(tapsPerSecond);
        // A helper also strikes while the player looks elsewhere.
        var isSeen = BattlefieldView.IsSeen(Object);
        if (Battle.battleState != BattleData.BattleState.fight)
        {
            if (isSeen) SoundFX.PlaySound("SwordSwoosh");
            return;
        }
        var damage = KnightService.GetTapDamage();
        DataService.PayInMoney(Math.Clamp(ValueLibrary.Instance!.SwordDamageGoldRatio * damage, 1, double.MaxValue));
        if (isSeen) ShowStrike(damage);
    }

    private void ShowStrike(double damage)
    {
        var random = Runtime.Current.Random;
        var sword = _swords[random.Next(_swords.Length)];
        sword.Volume = float.Lerp(0.5f, 0.99f, random.NextSingle());
        sword.Play();
        if (damage > 0 && (_taps.Count > 1 || DoNotCountAsTap)) TapNumber.Show(Object, damage);
        if (BattleField.instance.Live()?.Effects is not { } effects) return;
        var place = effects.PlaceOf(Object) + middle;
        effects.Fly("icons/coin", place, place - new Vector2(0, 170), 1);
    }

    /// <summary>One stroke for one tap; a burst of taps makes it swing without a pause, the faster the more there are.</summary>
    private void Swing()
    {
        if (tapsPerSecond > 1)
        {
            if (!Figure.IsPlaying || Figure.Playing.Name != "strike") Figure.Play("strike", loop: true);
            Figure.Playing.Speed = 0.25f * tapsPerSecond;
        }
        else if (_isSingleHit && Figure.Playing.Name != "strike")
        {
            _isSingleHit = false;
            Figure.Play("strike", speed: 0.8f);
            Figure.Queue("idle");
        }
    }

    private void FollowFinger()
    {
        var finger = Runtime.Current.Screen.ToWorld(Runtime.Current.Input.Position);
        Object.WorldPosition = finger - new Vector2(middle.X, -middle.Y) / SceneObject.PixelsPerUnit;
    }

    private void FlyBack() => Object.Move(DefaultPosition, FlySeconds).With(Ease.OutBack).Then(() => Delay(HandDelay, ShowHand));

    /// <summary>Until the player knows the weapon.</summary>
    private void ShowHand()
    {
        hand.Active = _strikes < Lesson && DataService.data.turorialState == WorldData.TurorialState.ArmyReady;
        if (!hand.Active) return;
        Motion.Cancel(hand);
        hand.Scale = Vector2.One;
        hand.Resize(0.85f, 0.45f).With(Ease.InOutSine).PingPong();
    }

    private void HideHand() => hand.Active = false;
}
