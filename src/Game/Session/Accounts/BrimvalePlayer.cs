using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>The player's account, as the kingdom knows it. Signed out, the game is whole.</summary>
public sealed class BrimvalePlayer : APIModel, IQueryable, INativePluginsAdapter, IFacebookLogin, IGetSocialAdapter, ILoginEvents, IWorldEvents
{
    private bool _isTold;
    private Action? _loginNowCallback;
    private Action? _logOutCallback;

    public static bool IsLoggedInSocial => Current?.Adapter.IsLoggedIn ?? false;

    /// <summary>Friends who followed an invitation. They stay friends while the player is signed out.</summary>
    public static int InvitedFriends => Account.Current.Profile.Friends.Count;

    public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.Player];

    /// <summary>The first start signs in by itself, if it can; later ones if the player was signed in last.</summary>
    public bool AutoLogin => !PlayerPrefsService.HasAskedAutoLogin || PlayerPrefsService.HasLoggedInWithSocial;

    private static BrimvalePlayer? Current
    {
        get => Session.Current.Account;
        set => Session.Current.Account = value;
    }

    private INativePluginsAdapterService Adapter => Service<INativePluginsAdapterService>();

    /// <param name="callback">Once the player is signed in.</param>
    public static void LoginNow(Action callback)
    {
        if (Current is not { } player) return;
        player._loginNowCallback = callback;
        player.Adapter.Login();
    }

    public static void LogOut(Action callback)
    {
        if (Current is not { } player) return;
        player._logOutCallback = callback;
        player.Adapter.LogOut();
    }

    public static void GrantAchievement0_Unlockfield2() => Current?.Adapter.GrantAchievement0_Unlockfield2();

    public static void ReportEventProgress(double income) => Current?.Adapter.ReportEventProgress(income);

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        Current = this;
        await SetupServices<IQueryableService>();
        await SetupServices<IWorldEventsService>();
        await SetupServices<IFacebookLoginService>();
        await SetupServices<IGetSocialAdapterService>();
        await SetupServices<ILoginEventsService>();
        await SetupServices<INativePluginsAdapterService>();
        Adapter.Init();
        PlayerPrefsService.HasAskedAutoLogin = true;
    }

    void INativePluginsAdapter.OnLoginComplete()
    {
        PlayerPrefsService.HasLoggedInWithSocial = true;
        if (_isTold) return;
        _isTold = true;
        Service<ILoginEventsService>().TriggerLoginComplete();
        Call(ref _loginNowCallback);
    }

    void INativePluginsAdapter.OnLogOutComplete()
    {
        PlayerPrefsService.HasLoggedInWithSocial = _isTold = false;
        Service<ILoginEventsService>().TriggerLogoutComplete();
        Call(ref _logOutCallback);
    }

    void ILoginEvents.OnLoginComplete() { }

    void ILoginEvents.OnLogoutComplete() { }

    Task IWorldEvents.OnDestroy() => Destroy();

    private static void Call(ref Action? callback)
    {
        var call = callback;
        callback = null;
        if (call != null) Guard.Run(call);
    }
}
