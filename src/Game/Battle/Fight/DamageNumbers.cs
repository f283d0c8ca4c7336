namespace Brimvale.Controls.Views;

/// <summary>What each blow did, rising from whoever was hit. A few labels take turns.</summary>
public sealed class DamageNumbers : Component
{
    private const float Seconds = 0.7f;
    private const float Rise = 70;

    private readonly Number[] _numbers = [.. Enumerable.Range(0, 24).Select(_ => new Number())];

    /// <summary>The place counts in this object's design pixels, y down.</summary>
    public void Show(double damage, Vector2 place)
    {
        damage = Math.Max(ToolCollection.RoundAsShown(damage), 1);
        var number = Take(damage);
        if (number.Damage != damage)
        {
            number.Damage = damage;
            number.Label.Text = ToolCollection.GetNumberString(damage);
        }
        number.Place = place;
        number.ShownAt = Time.Now;
        number.Age = 0;
        number.Object.Active = true;
        number.Follow();
    }

    /// <summary>One that reads so already, else the one that has rested longest.</summary>
    private Number Take(double damage)
    {
        var oldest = _numbers[0];
        foreach (var number in _numbers)
        {
            if (number.Damage == damage && !number.Object.Active) return number;
            if (number.ShownAt < oldest.ShownAt) oldest = number;
        }
        return oldest;
    }

    protected override void OnCreated()
    {
        Object.ChildSpace = Space.Canvas;
        foreach (var number in _numbers) Object.Add(number.Object);
    }

    protected override void OnFrame()
    {
        foreach (var number in _numbers)
        {
            if (!number.Object.Active) continue;
            number.Age += Time.Delta / Seconds;
            if (number.Age >= 1) number.Object.Active = false;
            else number.Follow();
        }
    }

    private sealed class Number
    {
        public Number() => Object = new SceneObject("Number", Label) { Active = false };

        public Label Label { get; } = new("", 40);

        public SceneObject Object { get; }

        public double Damage { get; set; } = double.NaN;

        public double ShownAt { get; set; } = -1;

        public Vector2 Place { get; set; }

        /// <summary>From 0 to 1.</summary>
        public float Age { get; set; }

        public void Follow()
        {
            Object.Position = Place - new Vector2(0, Rise * Ease.OutCubic(Age));
            Object.Scale = new Vector2(Age < 0.15f ? Ease.OutBack(Age / 0.15f) : 1);
            Object.Alpha = Math.Min((1 - Age) * 2.5f, 1);
        }
    }
}
