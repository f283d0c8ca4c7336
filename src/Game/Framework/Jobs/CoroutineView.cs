/*
 * Runs registered callbacks over game time. OnFrame passes each frame's delta to TickAll when Tick
 * is 0; otherwise it waits for _nextTick and passes the whole Tick. TickAll credits the time to
 * each job, calls it, and removes it before its Completed runs.
 */
namespace Halcyforge.Controls.Views;

/// <summary>Ticks an entity's jobs. One that fails is logged and called again at the next tick.</summary>
public sealed class CoroutineView : Component
{
    private readonly List<Job> _jobs = [];
    private double _nextTick;
    private float _tick;

    /// <inheritdoc cref="Entities.ICoroutine.TickTime"/>
    public float Tick
    {
        get => _tick;
        set
        {
            _tick = value;
            _nextTick = Time.Now + value;
        }
    }

    public void RegisterJob(float duration, Func<float, bool> callback, Action completed) => _jobs.Add(new Job(duration, callback, completed));

    public void ClearAllJobs() => _jobs.Clear();

    protected override void OnFrame()
    {
        if (Tick == 0)
        {
            TickAll(Time.Delta);
        }
        else if (Time.Now >= _nextTick)
        {
            // Counts from the due time, not from now, so late frames don't shift the rhythm. With
            // Tick 2, due at 10 and a frame at 15, the next is due at 12 and runs in the following
            // frame.
            _nextTick += Tick;
            TickAll(Tick);
        }
    }

    private void TickAll(float seconds)
    {
        for (var i = 0; i < _jobs.Count; i++)
        {
            var job = _jobs[i];
            // Credited before the call, so a job that keeps throwing still ends with its duration.
            job.Credit(seconds);
            Guard.Run(job, static j => j.Run());
            if (!job.IsOver) continue;
            // The job may have cleared the list itself.
            if (_jobs.Remove(job)) i--;
            Guard.Run(job.Completed);
        }
    }

    private sealed class Job(float duration, Func<float, bool> callback, Action completed)
    {
        private float _life;

        public bool IsOver { get; private set; }

        public Action Completed => completed;

        public void Credit(float seconds)
        {
            _life += seconds;
            IsOver = _life >= duration;
        }

        public void Run() => IsOver |= callback(_life / duration);

        public override string ToString() => $"The job {callback.Method.DeclaringType?.Name}.{callback.Method.Name}";
    }
}
