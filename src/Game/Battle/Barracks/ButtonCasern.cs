/*
 * Builds the button to the barracks and keeps hold of its arrow, which UpdateValues shows or hides
 * by the player's balance. Build has to run before UpdateValues meets loaded data, because it
 * creates the arrow. A click reaches OnClick through the callback set in OnCreated.
 */
namespace Brimvale;

/// <summary>Opens the barracks from the battlefield; an arrow shows that a knight's next level can be paid.</summary>
public sealed class ButtonCasern : ButtonBase
{
    private SceneObject? _activeIcon;

    public SceneObject Build(Vector2 position)
    {
        var arrow = Kit.Icon("Arrow", "icons/arrow-up", 62).At(Anchor.TopRight);
        (arrow.Floats, arrow.Position, arrow.Active) = (true, new Vector2(22, -34), false);
        _activeIcon = arrow;
        var button = Kit.IconButton("Barracks", Hue.Red, "icons/swords", this, arrow);
        return new SceneObject("ButtonCasern", button) { Position = position };
    }

    public override void UpdateValues()
    {
        // Until there is data the arrow stays as it was, hidden at first.
        if (DataService.HasData) _activeIcon!.Active = CanPayAnybody();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        callback = OnClick;
    }

    private static bool CanPayAnybody()
    {
        // A missing list counts as no knights; inactive ones are passed over, and the first
        // affordable one settles it.
        foreach (var knight in DataService.data.Battlefield.knights ?? [])
            if (knight.state != KnightData.State.inactive && ToolCollection.Covers(DataService.data.bankBalance, knight.FinalPrice)) return true;
        return false;
    }

    private void OnClick()
    {
        enable = true;
        BattleField.instance!.OpenPopup();
        DataService.data.Battlefield.activated = true;
        DataService.data.casernClicked = true;
    }
}
