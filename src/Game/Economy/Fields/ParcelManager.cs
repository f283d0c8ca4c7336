using SkiaSharp;

namespace Brimvale;

/// <summary>
/// The figure of the field's manager: an outline until he is hired. A tap hires him, later it shows the cards from which another
/// can be chosen.
/// </summary>
public sealed class ParcelManager : Component, IPointerTarget
{
    private static readonly SKRect body = new(-50, -160, 55, 10);

    private readonly GenericPurchasableArrow _arrow = new();

    public Figure Figure { get; } = new("steward");

    public Parcel parentParcel { get; private set; } = null!;

    /// <summary>An arrow beside him shows when another card can be paid.</summary>
    public SceneObject Build(Vector2 place) =>
        new("Manager", this, Figure, new SceneObject("Arrow", _arrow, new Sprite("icons/arrow-up") { Size = new(40) }) { Position = new(50, -120) }) { Position = place };

    private ParcelSlot? Slot => ParcelService.GetParcelSlot(parentParcel.data.id);

    Vector2 IPointerTarget.Centre => new(0, -60);

    public void Init(Parcel parcel)
    {
        parentParcel = parcel;
        if (Slot is not { } slot) return;
        ManagerService.PatchManager(slot);
        if (parcel.data.hasManager) BootArrow();
        Figure.Play(parcel.data.hasManager ? "idle" : "outline");
        OnManagerRender(slot);
    }

    /// <summary>Wears the look of the card in use, when the slot is this one.</summary>
    public void OnManagerRender(ParcelSlot? slot)
    {
        if (slot?.ID != parentParcel.data.id || ManagerService.GetManager(slot) is not { } card) return;
        if (ManagerService.GetManagerDefinition(card.ManagerDefinitionID) is { } definition) Figure.Skin = definition.SlotID;
    }

    /// <summary>Hired: the outline comes to life.</summary>
    public void SetActive()
    {
        Active = true;
        Figure.Play("outline_change");
        Figure.Queue("idle");
        BootArrow();
    }

    public void PlayBoosterAnimation() => Figure.Keep("boost");

    public void ResetIdle()
    {
        if (parentParcel.data.hasManager && Figure.Playing.Name == "boost") Figure.Play("idle");
    }

    public bool Contains(Vector2 point) => body.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        if (UI.pressUIElement) return;
        SoundFX.PlaySound("ButtonClick");
        OpenPopup();
    }

    public void OpenPopup()
    {
        parentParcel.OnManagerSelectViewOpen();
        if (parentParcel.data.hasManager && Slot is { } slot) UI.OpenManagerSelectView(slot);
        else UI.OpenManagerPopup(parentParcel);
    }

    private void BootArrow() => _arrow.Boot(ManagerService.GetNewManagerCashPrice);
}
