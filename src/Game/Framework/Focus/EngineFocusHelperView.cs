using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Views;

public sealed class EngineFocusHelperView : APIViewBehaviour<IEngineFocusHelperService>
{
    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus) Service.TriggerOnFocus();
        else Service.TriggerOnPauseOrQuit();
    }

    protected override void OnBeside(bool isBeside)
    {
        // Who lost sight of the window has left already.
        if (Runtime.Current.HasFocus) OnFocus(!isBeside);
    }

    protected override void OnPause(bool isPaused)
    {
        if (isPaused) Service.TriggerOnPauseOrQuit();
    }

    protected override void OnQuit() => Service.TriggerOnPauseOrQuit();
}
