using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;
using System.Text.RegularExpressions;
using Xunit;

namespace Brimvale.Tests;

/// <summary>Finds the texts, sounds and pictures that the game's own code names, and sees whether they are there.</summary>
public partial class NamesInCodeTests
{
    private const BindingFlags Everything = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    [GeneratedRegex("^(icons|interface|characters|fields|world)/[a-z0-9/-]*[a-z0-9]$")]
    private static partial Regex PicturePath();

    [Fact]
    public void Every_name_in_code_has_its_content()
    {
        var names = GameContent.FindNames(TextFolder.Read(Engine.ContentFolder.File("texts")), GameContent.Balance.Shop.ToDTO());
        // The place of the name among the texts before the call, counted from its end.
        var calls = new Dictionary<int, (int Place, IReadOnlySet<string> Known)>
        {
            [typeof(ContentData).GetMethod(nameof(ContentData.getLabelText), [typeof(string)])!.MetadataToken] = (1, names.Texts),
            [Token(typeof(SoundFX), nameof(SoundFX.PlaySound))] = (2, names.Sounds),
            [Token(typeof(SoundFX), nameof(SoundFX.PlaySingleSound))] = (2, names.Sounds),
            [typeof(Sound).GetConstructor([typeof(string)])!.MetadataToken] = (1, names.Sounds),
        };
        var (found, missing) = (0, new List<string>());

        foreach (var method in typeof(GameContent).Assembly.GetTypes().SelectMany(type => type.GetMembers(Everything)).OfType<MethodBase>())
        {
            var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
            var texts = new List<string>();
            for (var at = 0; at + 5 <= code.Length;)
            {
                var token = BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(at + 1));
                if (code[at] == OpCodes.Ldstr.Value && token >>> 24 == 0x70 && TextOf(method.Module, token) is { } text)
                {
                    texts.Add(text);
                    if (PicturePath().IsMatch(texts[^1])) Check(texts[^1], names.Pictures);
                    at += 5;
                    continue;
                }
                if ((code[at] == OpCodes.Call.Value || code[at] == OpCodes.Newobj.Value) && calls.TryGetValue(token, out var call) && texts.Count >= call.Place)
                    Check(texts[^call.Place], call.Known);
                texts.Clear();
                at++;
            }

            void Check(string name, IReadOnlySet<string> known)
            {
                found++;
                if (!known.Contains(name)) missing.Add($"{method.DeclaringType}.{method.Name} names '{name}'");
            }
        }

        Assert.NotEqual(0, found);
        Assert.True(missing.Count == 0, string.Join('\n', missing));
    }

    // Bytes within another instruction may look like a text.
    private static string? TextOf(Module module, int token)
    {
        try
        {
            return module.ResolveString(token);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    private static int Token(Type type, string method) => type.GetMethod(method)!.MetadataToken;
}
