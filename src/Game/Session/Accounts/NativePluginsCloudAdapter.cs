using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    /// <summary>The entity whose save is mirrored.</summary>
    public interface INativePluginsCloudAdapter : IAPIEntity<INativePluginsCloudAdapterService>
    {
        /// <summary>The key of the save.</summary>
        string CurrentFileName { get; }

        string? CurrentProgress { get; }

        /// <summary>The keys of all saves that are mirrored now, the current one first.</summary>
        string[] FileNames { get; }

        /// <summary>The store was read, and nothing of it is missing.</summary>
        /// <returns>True when it has to be looked at again, later.</returns>
        bool OnCloudSyncDone();
    }

    public interface INativePluginsCloudAdapterService : IAPIEntityService
    {
        bool IsLoggedIn { get; }

        /// <summary>A change in the store waits for a look; nothing is sent before.</summary>
        bool HasServerChange { get; set; }

        string Load();

        void Save();

        /// <summary>Another save than the current one.</summary>
        void Save(string name, string text);

        /// <param name="skipTrigger">Only to send: the owner needn't hear of the end.</param>
        void Sync(bool skipTrigger);
    }
}

namespace Brimvale.Controller
{
    /// <summary>Keeps one save under its name in the account's store, and a list of such names beside it.</summary>
    public sealed class NativePluginsCloudAdapterController : APIController<INativePluginsCloudAdapter>, INativePluginsCloudAdapterService
    {
        private bool _skipTrigger;

        public bool IsLoggedIn => Account.Kit is { IsAvailable: true, IsAuthenticated: true };

        public bool HasServerChange { get; set; }

        private static string[] Names => (Account.Kit.GetString(Account.NamesKey) ?? "").Split(',');

        public string Load() => Account.Kit.GetString(Owner.CurrentFileName) ?? "";

        public void Save()
        {
            if (!HasServerChange && Owner.CurrentProgress is { } text) Save(Owner.CurrentFileName, text);
        }

        public void Save(string name, string text)
        {
            var names = Names;
            if (!names.Contains(name)) Account.Kit.SetString(Account.NamesKey, string.Join(',', [.. names, name]));
            Account.Kit.SetString(name, text);
        }

        public void Sync(bool skipTrigger)
        {
            _skipTrigger = skipTrigger;
            Account.Kit.Synchronize(Owner.FileNames);
        }

        protected override void OnEntityCreated(INativePluginsCloudAdapter entity) => Account.Kit.SynchronizeCompleted += OnSynchronizeComplete;

        protected override Task OnEntityDestroy(INativePluginsCloudAdapter entity)
        {
            Account.Kit.SynchronizeCompleted -= OnSynchronizeComplete;
            return Task.CompletedTask;
        }

        private void OnSynchronizeComplete(bool isDone)
        {
            var isAsked = !_skipTrigger;
            _skipTrigger = false;
            if (isDone && isAsked) HasServerChange = Owner.OnCloudSyncDone();
        }
    }
}
