namespace Brimvale;

/// <summary>One of a few choices side by side, such as x1, x10, MAX.</summary>
public sealed class Switch : Box
{
    private readonly LabelBox[] _labels;
    private readonly Box _chosen = new("Chosen", new Image("interface/switch-chosen")) { Anchor = Anchor.Fill, Floats = true };
    private int _index = -1;

    public Switch(string name, params ReadOnlySpan<string> choices) : base(name)
    {
        Add(new Image("interface/switch"));
        var row = new Row("Choices") { Anchor = Anchor.Fill, Across = Across.Stretch };
        _labels = new LabelBox[choices.Length];
        for (var i = 0; i < choices.Length; i++)
        {
            var index = i;
            var touch = new TouchArea();
            touch.Clicked += () => Choose(index);
            _labels[i] = Kit.Title(choices[i], choices[i], 38, TextAlign.Centre);
            _labels[i].Anchor = Anchor.Fill;
            row.Add(new Box($"{i}", touch, _labels[i]) { Grow = 1, Width = 1 });
        }
        Add(row);
        Size = new Vector2(600, 96);
        Padding = 9;
        Index = 0;
    }

    /// <summary>After a touch on another choice; setting <see cref="Index"/> tells nobody.</summary>
    public event Action<int>? Changed;

    public int Index
    {
        get => _index;
        set
        {
            if (_index == value) return;
            _index = value;
            for (var i = 0; i < _labels.Length; i++) _labels[i].Color = i == value ? Tone.White : Tone.Lilac;
            var cell = _labels[value].Parent!;
            cell.Add(_chosen);
            _chosen.MoveTo(0);
        }
    }

    private void Choose(int index)
    {
        if (index == _index) return;
        Index = index;
        SoundFX.PlaySound("ButtonClick");
        Changed?.Invoke(index);
    }
}
