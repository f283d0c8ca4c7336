namespace Brimvale.Engine;

/// <summary>The outermost boxes whose content has changed since the last picture.</summary>
internal sealed class LayoutQueue
{
    /// <summary>Arranging may change sizes again, but not for ever.</summary>
    private const int MostRounds = 4;

    private readonly List<Box> _boxes = [];

    public void Add(Box box)
    {
        if (!_boxes.Contains(box)) _boxes.Add(box);
    }

    public void Arrange()
    {
        for (var round = 0; round < MostRounds && _boxes.Count > 0; round++)
        {
            var count = _boxes.Count;
            for (var i = 0; i < count; i++)
                if (!_boxes[i].IsDestroyed && _boxes[i].Parent is not Box) Guard.Run(_boxes[i], static box => box.ArrangeAsTop());
            _boxes.RemoveRange(0, count);
        }
    }
}
