namespace Brimvale;

/// <summary>The card that a popup asks about.</summary>
public sealed class CardQuestion() : Row("Card")
{
    public void Show(CardFace card)
    {
        DestroyChildren();
        var talents = new Column("Talents", Kit.Title("Title", card.Title, 46)) { Grow = 1, Spacing = 12 };
        for (var i = 0; i < card.Talents.Length; i++) talents.Add(new TalentLine(i)).Show(card.Talents[i]);
        Add(card.Portrait());
        Add(new Box("Room") { Width = 26 });
        Add(talents);
    }
}
