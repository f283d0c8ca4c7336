namespace Brimvale.Engine;

/// <summary>One failing callback is logged and keeps nobody else from running.</summary>
public static class Guard
{
    public static void Run<T>(T target, Action<T> action)
    {
        try
        {
            action(target);
        }
        catch (Exception failure)
        {
            var name = target is Delegate call ? $"{call.Method.DeclaringType?.Name}.{call.Method.Name}" : $"{target}";
            Log.Error($"{name}: {failure.Message}", failure);
        }
    }

    public static void Run(Action? action)
    {
        if (action != null) Run(action, static a => a());
    }
}
