namespace Brimvale.Engine;

internal sealed class TweenList
{
    private readonly List<Tween> _tweens = [];

    public Tween Add(Tween tween)
    {
        _tweens.Add(tween);
        return tween;
    }

    /// <summary>Those that start during the walk wait for the next frame.</summary>
    public void Advance(float delta, float unscaled)
    {
        var count = _tweens.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                _tweens[i].Advance(delta, unscaled);
            }
            catch (Exception failure)
            {
                _tweens[i].Cancel();
                Log.Error($"A motion of {_tweens[i].Owner}: {failure.Message}", failure);
            }
        }
        _tweens.RemoveAll(static tween => !tween.IsRunning);
    }

    public void Cancel(SceneObject owner)
    {
        foreach (var tween in _tweens)
            if (tween.Owner == owner) tween.Cancel();
    }

    public bool Has(SceneObject owner)
    {
        foreach (var tween in _tweens)
            if (tween.Owner == owner && tween.IsRunning) return true;
        return false;
    }
}
