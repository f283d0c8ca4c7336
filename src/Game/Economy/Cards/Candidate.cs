namespace Brimvale;

/// <summary>Something that a new card could turn out to be, with the best that it could bring.</summary>
public sealed record Candidate(string Title, Func<Box> Portrait, CardTalent[] Talents)
{
    public Box Build()
    {
        var texts = new Column("Texts", Kit.Title("Title", Title, 40, color: Tone.Lilac)) { Grow = 1, Spacing = 10 };
        foreach (var talent in Talents)
            texts.Add(new Row("Talent", Kit.Icon("Icon", talent.Icon, 54), Kit.Text("Text", ContentData.getLabelText("Card_UpTo", talent.Caption, talent.Text), 32)) { Spacing = 14 });
        var portrait = Portrait();
        portrait.Alpha = 0.75f;
        return Kit.LockedCard("Candidate", portrait, texts);
    }
}
