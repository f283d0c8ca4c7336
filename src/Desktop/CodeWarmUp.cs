using System.Reflection;
using System.Runtime.CompilerServices;

namespace Brimvale.Desktop;

/// <summary>
/// Compiles the whole game in the background. Otherwise each part is compiled when it first runs, and the kingdom appears with a stutter.
/// </summary>
public static class CodeWarmUp
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Run()
    {
        foreach (var type in typeof(Runtime).Assembly.GetTypes().Concat(typeof(GameApp).Assembly.GetTypes()))
        {
            if (type.ContainsGenericParameters) continue;
            foreach (var method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
                if (IsOurs(method)) RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }

    /// <summary>Has code to compile; the system's own functions may belong to another system.</summary>
    private static bool IsOurs(MethodBase method) =>
        method is { IsAbstract: false, ContainsGenericParameters: false } && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl);
}
