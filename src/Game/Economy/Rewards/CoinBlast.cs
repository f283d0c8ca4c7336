namespace Brimvale;

/// <summary>Coins, diamonds and crowns that burst out of a place and fly to their counter. They show what was credited and credit nothing.</summary>
public sealed class CoinBlast : Particles
{
    private static ref CoinBlast? _instance => ref Session.Current.CoinBlast;

    private static ref CoinBlast? _inKingdom => ref Session.Current.KingdomCoinBlast;

    public enum CoinType
    {
        money,
        ruby,
        crowns,
    }

    /// <summary>Bursts show over layers too.</summary>
    public static bool ForceCoinAnimation
    {
        get => Session.Current.ForcesCoinAnimation;
        set => Session.Current.ForcesCoinAnimation = value;
    }

    private static CoinBlast InFront => _instance.Live() ?? (_instance = Build(Depth.Alert - 2));

    /// <summary>Popups and layers cover what goes on in the kingdom.</summary>
    private static CoinBlast InKingdom => _inKingdom.Live() ?? (_inKingdom = Build(Depth.KingdomCoins));

    /// <summary>From a place in the world, only while the world is seen.</summary>
    public static void SetCoinBlast(Vector2 startPos, CoinType currentCoinType, int count, bool playSound)
    {
        if (currentCoinType == CoinType.ruby) UI.ShowSuperCashHolder();
        if (ForceCoinAnimation) SetQuestCoinBlast(startPos, currentCoinType, count, playSound);
        else if (UI.instance.Live() is { state: UI.State.game }) Start(InKingdom, Runtime.Current.Screen.ToPixel(startPos), currentCoinType, count, playSound);
    }

    /// <summary>From a place in the world, whatever covers it.</summary>
    public static void SetQuestCoinBlast(Vector2 startPos, CoinType currentCoinType, int count, bool playSound) =>
        Start(InFront, Runtime.Current.Screen.ToPixel(startPos), currentCoinType, count, playSound);

    /// <summary>From anything that the player sees.</summary>
    public static void SetQuestCoinBlast(SceneObject from, CoinType currentCoinType, int count, bool playSound) =>
        Start(InFront, from.ScreenPosition, currentCoinType, count, playSound);

    /// <summary>A single thing flies to where it belongs.</summary>
    public static void Send(string picture, SceneObject from, SceneObject to)
    {
        var coins = InFront;
        coins.Fly(picture, coins.PlaceOf(from.ScreenPosition), coins.PlaceOf(to.ScreenPosition), 1, () => SoundFX.PlaySound("SupercashBlast"), 1.8f);
    }

    private static void Start(CoinBlast coins, Vector2 pixel, CoinType type, int count, bool playSound)
    {
        if (playSound) SoundFX.PlaySound("SingleCoin");
        var (currency, arrival) = type switch
        {
            CoinType.money => (CurrencyType.Gold, "CoinBlast"),
            CoinType.ruby => (CurrencyType.Diamonds, "SupercashBlast"),
            _ => (CurrencyType.Crowns, "SupercashBlast"),
        };
        if (count <= 0 || CoinTarget.Find(currency) is not { } counter) return;
        coins.Burst(currency.Icon(), coins.PlaceOf(pixel), coins.PlaceOf(counter.Icon), count, () =>
        {
            if (playSound) SoundFX.PlaySingleSound(arrival);
            if (!counter.IsDestroyed) counter.Label.Label.ForceAnimation();
        });
    }

    private Vector2 PlaceOf(Vector2 pixel) =>
        Matrix3x2.Invert(Object.ScreenMatrix, out var inverse) ? Vector2.Transform(pixel, inverse) : Vector2.Zero;

    private static CoinBlast Build(int order)
    {
        var coins = new CoinBlast { UsesRealTime = true };
        Runtime.Current.Scenes.Add(new Box("Coins", new Canvas(), coins) { Order = order });
        return coins;
    }
}

public sealed partial class Session
{
    internal CoinBlast? CoinBlast;
    internal CoinBlast? KingdomCoinBlast;
    internal bool ForcesCoinAnimation;
}
