namespace Brimvale.Engine;

/// <summary>What can stand in an object: a component or a child object. Lets a template be written as one nested expression.</summary>
public interface ISceneItem
{
    internal void Join(SceneObject parent);
}
