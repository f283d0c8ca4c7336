namespace Brimvale;

/// <summary>The page with the skills of one knight.</summary>
public sealed class SkillPanel : Component
{
    private readonly LabelBox _name = Kit.Title("Name", "", 48);
    private readonly LabelBox _level = Kit.Plate("Level", "");
    private readonly LabelBox _damage = Kit.Text("Damage", "", 40);
    private readonly LabelBox _description = Kit.Paragraph("Description", "", 30, TextAlign.Left);
    private readonly Column _rows = new("Skills") { Spacing = 14 };
    private readonly List<SkillUpgradePanel> _skills = [];
    private Image _picture = null!;

    public KnightData? Knight { get; private set; }

    public Box Build()
    {
        var portrait = KnightLooks.Portrait(Hue.Purple, 1, 210, out _picture, _level);
        return new Column("SkillPage",
            this,
            Kit.ListRow("Knight",
                portrait,
                new Column("Texts", _name, new Row("Values", Kit.Icon("Swords", "icons/swords", 50), _damage) { Spacing = 10 }, _description) { Spacing = 4 }),
            _rows)
        { Spacing = 22, Active = false };
    }

    public void Show(KnightPanel panel)
    {
        Knight = panel.data;
        _name.Text = panel.KnightName;
        _description.Text = ContentData.getLabelText($"Knight_{Knight.id}_Text");
        _picture.Picture = KnightLooks.PictureOf(Knight.id);
        _rows.DestroyChildren();
        _skills.Clear();
        for (var i = 0; i < Knight.skills.Count; i++)
        {
            var row = new SkillUpgradePanel(this, Knight, i);
            _skills.Add(row);
            _rows.Add(row.Build());
        }
        SetValues();
    }

    /// <summary>A claimed skill changes the damage and opens the next skill.</summary>
    public void SetValues()
    {
        _level.Text = ContentData.getLabelText("Barracks_Level", KnightTraining.LevelOf(Knight!));
        _damage.Text = ToolCollection.GetNumberString(KnightTraining.DamageOf(Knight!));
        _skills.ForEach(skill => skill.Refresh());
    }
}
