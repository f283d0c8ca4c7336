/*
 * Translates the engine's play, focus, pause and quit events into the two calls of the focus
 * service, which must be set before the first event.
 */
using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Views;

public sealed class EngineFocusHelperView : APIViewBehaviour<IEngineFocusHelperService>
{
    protected override void OnPlayed(bool isPlayed)
    {
        if (isPlayed) Service.TriggerOnFocus();
        else Service.TriggerOnPauseOrQuit();
    }

    protected override void OnFocus(bool hasFocus)
    {
        // The kingdom has lived on since the player turned away.
        if (!hasFocus && Runtime.Current.IsBeside) Service.TriggerOnPauseOrQuit();
    }

    protected override void OnPause(bool isPaused)
    {
        // Only the start of a pause is passed on.
        if (isPaused) Service.TriggerOnPauseOrQuit();
    }

    protected override void OnQuit() => Service.TriggerOnPauseOrQuit();
}
