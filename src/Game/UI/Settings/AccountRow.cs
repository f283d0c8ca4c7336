namespace Brimvale;

/// <summary>Connects the kingdom with the player's folder, or lets go of it.</summary>
public sealed class AccountRow : Component
{
    private readonly ButtonCallback _button = new() { StaysEnabled = true };
    private LabelBox _label = null!;

    public static Row Build()
    {
        var row = new AccountRow();
        row._button.callback = row.SocialButtonPress;
        var button = Kit.Button("Account", Hue.Green, "", row, row._button).Sized(300);
        row._label = button.Label;
        return Kit.ListRow("Account", Kit.Portrait("Picture", Hue.Orange, "icons/folder"),
            SettingLayer.Texts("Account", Kit.Title("Title", ContentData.getLabelText("Settings_Account"), 44)), button);
    }

    protected override void OnStarted()
    {
        Account.Current.StateChanged += Show;
        Show();
    }

    protected override void OnDestroyed() => Account.Current.StateChanged -= Show;

    private void Show()
    {
        if (!IsDestroyed) _label.Text = ContentData.getLabelText(Controls.BrimvalePlayer.IsLoggedInSocial ? "Settings_Logout" : "Settings_Login");
    }

    private void SocialButtonPress()
    {
        if (Controls.BrimvalePlayer.IsLoggedInSocial) Controls.BrimvalePlayer.LogOut(Show);
        else if (Account.Current.Folder.Length > 0) Controls.BrimvalePlayer.LoginNow(Show);
        else UI.OpenProfile();
    }
}
