using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Entities
{
    /// <summary>An entity that shows itself in a scene of its own, beside the one that is open.</summary>
    public interface IScene : IAPIEntity<ISceneService>;

    public interface ISceneService : IAPIEntityService
    {
        string Name { get; }

        /// <summary>All such components of the scene, hidden ones included.</summary>
        IReadOnlyList<T> GetViews<T>() where T : class;

        /// <summary>Done when the scene is there. One that is open already is taken over.</summary>
        Task LoadScene(string name);

        /// <summary>Begins with an empty scene.</summary>
        void CreateScene(string name);

        /// <summary>The first such component of the scene, hidden or not.</summary>
        T? GetView<T>() where T : class;

        void Hide();

        void Show();

        /// <summary>What is added to no scene from now on belongs to this one.</summary>
        void SetAsMain();

        void AddObjectToScene(SceneObject obj);
    }
}

namespace Halcyforge.Controls.Controller
{
    /// <summary>Holds its entity's scene, which ends with the entity.</summary>
    public sealed class SceneController : APIController<IScene>, ISceneService
    {
        private SceneLoad? _scene;

        private static Brimvale.Engine.Scenes Scenes => Runtime.Current.Scenes;

        private List<SceneObject> Roots => _scene?.Roots ?? [];

        public string Name => _scene?.Name ?? "";

        public Task LoadScene(string name) => (_scene = Scenes.FindBeside(name) ?? Scenes.LoadBeside(name)).Finished;

        public void CreateScene(string name) => _scene = Scenes.CreateBeside(name);

        public T? GetView<T>() where T : class => GetViews<T>() is [var first, ..] ? first : null;

        public IReadOnlyList<T> GetViews<T>() where T : class => [.. Roots.SelectMany(root => root.All<T>())];

        public void Hide() => SetActive(false);

        public void Show() => SetActive(true);

        public void SetAsMain() => Scenes.Main = _scene ?? Scenes.Main;

        public void AddObjectToScene(SceneObject obj)
        {
            if (_scene != null) Scenes.Move(obj, _scene);
        }

        protected override async Task OnEntityDestroy(IScene entity)
        {
            await base.OnEntityDestroy(entity);
            if (_scene != null) Scenes.Unload(_scene);
            _scene = null;
        }

        private void SetActive(bool isShown)
        {
            foreach (var root in Roots)
                if (!root.IsDestroyed) root.Active = isShown;
        }
    }
}
