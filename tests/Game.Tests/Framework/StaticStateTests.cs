using System.Reflection;
using System.Runtime.CompilerServices;
using Xunit;

namespace Brimvale.Tests;

public class StaticStateTests
{
    [Fact]
    public void Each_game_has_its_own_threads_state()
    {
        var shared =
            from type in typeof(GameApp).Assembly.GetTypes()
            where !type.IsDefined(typeof(CompilerGeneratedAttribute))
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where !field.IsInitOnly && !field.IsLiteral && !field.IsDefined(typeof(ThreadStaticAttribute))
            select $"{type}.{field.Name}";
        Assert.Empty(shared);
    }
}
