using System.Numerics;

namespace Brimvale.Engine;

/// <summary>Finds what lies under a pixel of the window: what was drawn last is asked first.</summary>
public static class HitTest
{
    public static IPointerTarget? Find(Vector2 pixel)
    {
        var scenes = Runtime.Current.Scenes;
        var views = new List<SceneObject>();
        scenes.CollectViews(views);
        for (var i = views.Count - 1; i >= 0; i--)
            if (Find(views[i], views[i].Get<IView>()!.ViewMatrix, pixel) is { } target) return target;
        var world = Runtime.Current.Screen.WorldView;
        var roots = scenes.Roots;
        for (var i = roots.Count - 1; i >= 0; i--)
            if (roots[i].Get<IView>() == null && Find(roots[i], world, pixel) is { } target) return target;
        return null;
    }

    public static bool IsInterface(SceneObject item)
    {
        while (item.Parent != null) item = item.Parent;
        return item.Get<IView>() != null;
    }

    internal static bool Touches(IPointerTarget target, Vector2 pixel) =>
        target is Component component && Matrix3x2.Invert(component.Object.ScreenMatrix, out var inverse)
        && target.Contains(Vector2.Transform(pixel, inverse));

    private static IPointerTarget? Find(SceneObject item, in Matrix3x2 surroundings, Vector2 pixel)
    {
        if (!item.IsActive || item.Alpha <= 0) return null;
        var matrix = item.LocalMatrix * surroundings;
        if (!Matrix3x2.Invert(matrix, out var inverse)) return null;
        var point = Vector2.Transform(pixel, inverse);
        if (item.Get<IChildFrame>() is not { } frame || frame.LetsThrough(point))
        {
            var children = item.InDrawingOrder();
            for (var i = children.Length - 1; i >= 0; i--)
                if (Find(children[i], matrix, pixel) is { } target) return target;
        }
        for (var i = item.Components.Length - 1; i >= 0; i--)
            if (item.Components[i] is IPointerTarget own && item.Components[i].IsActive && own.Contains(point)) return own;
        return null;
    }
}
