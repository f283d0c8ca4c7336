namespace Brimvale;

/// <summary>Who plays, and if he likes the folder that carries his kingdom to his other computers.</summary>
public sealed class PopupProfile : Popup
{
    private const int LongestPath = 1000;

    private readonly Box[] _arms = new Box[Profile.ArmsCount];
    private int _chosen;

    public required TextInput PlayerName { get; init; }

    public required TextInput Folder { get; init; }

    public override bool LeadsOutside => true;

    public override void Open()
    {
        var account = Account.Current;
        (PlayerName.Text, Folder.Text) = (account.Profile.Name, account.Folder);
        ChooseArms(account.Profile.Arms);
        base.Open();
    }

    public override void Comfirm()
    {
        var (name, folder) = (Profile.Clean(PlayerName.Text), Folder.Text.Trim());
        if (name.Length == 0) Alert.SetAlert(ContentData.getLabelText("Profile_None"));
        else if (folder.Length > 0 && (!Path.IsPathFullyQualified(folder) || !Directory.Exists(folder))) Alert.SetAlert(ContentData.getLabelText("Folder_Missing"));
        else
        {
            // The welcome opens as soon as he is known.
            Exit();
            if (folder.Length == 0) Account.Current.Introduce(name, _chosen);
            else Account.Current.SignIn(name, _chosen, folder);
        }
    }

    private void ChooseFolder() => Runtime.Current.Services.Get<FolderPicker>().Choose(folder =>
    {
        if (!Active) return;
        Folder.Text = folder;
        // Whoever comes from another computer needn't say again who he is.
        if (PlayerName.Text.Length > 0 || AccountFolder.FindLatest(folder) is not { } known) return;
        PlayerName.Text = known.Name;
        ChooseArms(known.Arms);
    }, () => Alert.SetAlert(ContentData.getLabelText("Folder_NoDialog")));

    private void ChooseArms(int arms)
    {
        _chosen = Math.Clamp(arms, 0, _arms.Length - 1);
        for (var i = 0; i < _arms.Length; i++)
        {
            _arms[i].Scale = new Vector2(i == _chosen ? 1.15f : 0.85f);
            _arms[i].Alpha = i == _chosen ? 1 : 0.6f;
        }
    }

    public static Box Build()
    {
        var nameBox = Kit.Input("PlayerName", ContentData.getLabelText("Profile_Name"), out var name, Profile.LongestName);
        var folderBox = Kit.Input("Folder", ContentData.getLabelText("Folder_Path"), out var folder, LongestPath);
        return new PopupProfile { PlayerName = name, Folder = folder }.BuildTree(nameBox, folderBox);
    }

    private Box BuildTree(Box nameBox, Box folderBox)
    {
        var arms = new Row("Arms") { Along = Along.Centre, Spacing = 8 };
        for (var i = 0; i < _arms.Length; i++)
        {
            var number = i;
            var touch = new TouchArea();
            touch.Clicked += () => SoundFX.PlaySound("ButtonClick");
            touch.Clicked += () => ChooseArms(number);
            arms.Add(_arms[i] = new Box($"Arms{i}", new Image($"icons/arms-{i}"), touch, new Group()) { Size = new(116, 140) });
        }
        var choose = Kit.Button("Choose", Hue.Blue, ContentData.getLabelText("Folder_Choose"), Kit.Icon("Icon", "icons/folder", 60), new ButtonCallback(ChooseFolder) { StaysEnabled = true });
        choose.Active = Runtime.Current.Services.Get<FolderPicker>().IsAvailable;
        return Kit.Popup(this, ContentData.getLabelText("Profile_Title"),
            Label("Profile_Name"), nameBox,
            Label("Profile_Arms"), arms,
            Kit.Paragraph("About", ContentData.getLabelText("Folder_None"), 34),
            choose.Sized(560),
            folderBox,
            Kit.Button("Done", Hue.Green, ContentData.getLabelText("Profile_Done"), new ButtonCallback(Comfirm) { StaysEnabled = true }).Sized(480));
    }

    private static LabelBox Label(string text) => Kit.Text("Label", ContentData.getLabelText(text), 36, TextAlign.Left, Tone.Brown);
}
