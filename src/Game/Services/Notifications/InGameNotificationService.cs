namespace Brimvale;

/// <summary>Tells who asked for it that diamonds or crowns were earned, one listener a frame.</summary>
public static class InGameNotificationService
{
    private static ref List<Action>? _onSuperCashEarned => ref Session.Current.SuperCashEarned;

    public static void Bind_OnSuperCashEarned(Action call) => (_onSuperCashEarned ??= []).Add(call);

    public static void Call_OnSuperCashEarned()
    {
        // Those of a kingdom that was left are gone.
        _onSuperCashEarned?.RemoveAll(static call => call.Target is Component { IsDestroyed: true });
        if (_onSuperCashEarned is { Count: > 0 } calls)
            Runtime.Current.Scenes.Add(new SceneObject(nameof(InGameNotificationService), new Delivery([.. calls])));
    }

    private sealed class Delivery(Action[] calls) : Component
    {
        private int _next;

        protected override void OnFrame()
        {
            if (_next < calls.Length) Guard.Run(calls[_next++]);
            else DestroyObject();
        }
    }
}

public sealed partial class Session
{
    internal List<Action>? SuperCashEarned;
}
