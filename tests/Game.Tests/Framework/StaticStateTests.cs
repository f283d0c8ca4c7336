using System.Reflection;
using System.Runtime.CompilerServices;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class StaticStateTests
{
    private static readonly Type[] holders = [typeof(Session), typeof(Device), typeof(Runtime), typeof(Log)];

    [Fact]
    public void State_lives_in_the_session_or_the_device()
    {
        var stray =
            from type in typeof(GameApp).Assembly.GetTypes().Concat(typeof(Runtime).Assembly.GetTypes())
            where !type.IsDefined(typeof(CompilerGeneratedAttribute))
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where !field.IsInitOnly && !field.IsLiteral && !(holders.Contains(type) && field.IsDefined(typeof(ThreadStaticAttribute)))
            select $"{type}.{field.Name}";
        Assert.Empty(stray);
    }
}
