namespace Brimvale;

public sealed partial class UI
{
    private const float RiseSeconds = 0.25f;

    private static readonly Vector2 rise = new(0, 70);

    private LayerBase? _layer;

    public enum State
    {
        game,
        map,
        shop,
        quests,
        settings,
        casern,
        achievements,
        globalBoosts,
        parcelSelectView,
        managerSelectView,
        abholerSelectView,
        socialCenter,
        BoostResearch,
        PrincessDialog,
    }

    public State state { get; private set; }

    /// <summary>The open layer, when it is of that kind.</summary>
    public static T? Layer<T>() where T : LayerBase => instance.Live()?._layer.Live() as T;

    /// <summary>Leaves the open layer and enters another one, or returns to the game.</summary>
    public static void SetState(State newState)
    {
        if (instance.Live() is not { } ui) return;
        if (DataService.HasData && DataService.data.turorialState == WorldData.TurorialState.NextTargetPurchased) Tutorial.SetNextState();
        ui.CloseLayer();
        if (TemplateOf(newState) is { } template) ui.OpenLayer(template);
        ui.state = newState;
        if (newState != State.game) return;
        ShopPlayerDataService.CheckOffers();
        UpdateAchievements();
    }

    public static void ExitLayer()
    {
        if (Layer<LayerBase>()?.GoBack() != true) SetState(State.game);
    }

    public static void ShowPrincessDialog() => OpenLayer(State.PrincessDialog);

    private static string? TemplateOf(State state) => state switch
    {
        State.map => "Application/Map",
        State.shop => "Application/Shop",
        State.quests => "Application/Quests",
        State.settings => "Application/Settings",
        State.casern => "Application/Casern",
        State.achievements => "Application/Achievements",
        State.globalBoosts => "Application/GlobalBoosts",
        State.parcelSelectView => "Application/ParcelSelectView",
        State.managerSelectView => "Application/ManagerSelectView",
        State.abholerSelectView => "Application/AbholerSelectView",
        State.socialCenter => "Application/SocialCenter",
        State.BoostResearch => "Application/BoostResearch",
        State.PrincessDialog => "Application/PrincessDialogView",
        _ => null,
    };

    private void OpenLayer(string template)
    {
        var root = Runtime.Current.Services.Get<Templates>().Create(template);
        root.Order = Depth.Layer;
        Display.Active = false;
        _layer = Runtime.Current.Scenes.Add(root).GetInChildren<LayerBase>();
        (root as Box)?.ArrangeNow();
        if (root is ScreenFrame { View: var view })
        {
            view.Position = rise;
            view.Move(Vector2.Zero, RiseSeconds).With(Ease.OutCubic).Unscaled();
        }
        if (World.Exists) World.instance.weapon.Live()?.Hide();
        SetPressedUIElement(false);
    }

    private void CloseLayer()
    {
        if (_layer.Live() is not { } layer) return;
        _layer = null;
        Afterimage.Leave(layer.Object, RiseSeconds);
        layer.DeleteLayer();
        Display.Active = true;
        if (World.Exists) World.instance.weapon.Live()?.Show();
    }
}
