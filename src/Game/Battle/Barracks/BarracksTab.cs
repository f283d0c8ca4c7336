namespace Brimvale;

/// <summary>Leads to a page of the barracks; somebody who is found there looks over its edge. The chosen one is taller.</summary>
public sealed class BarracksTab : Box
{
    private const float Low = 118;
    private const float High = 132;

    private readonly ButtonFace _face = new(Hue.Blue);

    public BarracksTab(string name, string who, Action open) : base(name)
    {
        Add(_face);
        Add(new ButtonCallback(open) { StaysEnabled = true });
        Add(new Box("Face", new Group { Clips = true }, new Box("Picture", new Image(who)) { Size = new(150, 236), Anchor = Anchor.Top, Floats = true })
        { Size = new(140, 142), Anchor = Anchor.BottomLeft, Margin = new Margin(-4, 0, 0, 19), Floats = true });
        Add(Kit.Title("Text", ContentData.getLabelText("Barracks_" + name), 34, TextAlign.Centre).At(Anchor.Fill, new Margin(144, 0, 14, 14)));
        (Grow, Width) = (1, 1);
        IsChosen = false;
    }

    public bool IsChosen
    {
        set => (_face.Hue, Height) = value ? (Hue.Orange, High) : (Hue.Blue, Low);
    }
}
