namespace Brimvale;

/// <summary>
/// JSON documents by their names: from the folder "documents" in the data folder, where they can be tried out, or else from a
/// web address.
/// </summary>
public sealed class RemoteDocuments(string dataFolder, Uri? address)
{
    private const int LargestDocument = 8 << 20;

    private readonly string _folder = Path.Combine(dataFolder, "documents");

    public Uri? Address => address;

    /// <summary>For all documents together: the player waits.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(3);

    /// <summary>Those that there are.</summary>
    /// <exception cref="OperationCanceledException">They don't come in time.</exception>
    public async Task<IReadOnlyDictionary<string, string>> Fetch(IReadOnlyList<string> names)
    {
        var found = new Dictionary<string, string>();
        if (Directory.Exists(_folder))
        {
            foreach (var name in names)
                if (Path.Combine(_folder, name + ".json") is var file && File.Exists(file)) found[name] = await File.ReadAllTextAsync(file);
        }
        else if (address != null)
        {
            using var end = new CancellationTokenSource(Patience);
            using var client = new HttpClient { MaxResponseContentBufferSize = LargestDocument };
            var texts = await Task.WhenAll(names.Select(name => Ask(client, new Uri(address, name + ".json"), end.Token)));
            foreach (var (name, text) in names.Zip(texts))
                if (text != null) found[name] = text;
        }
        return found;
    }

    private static async Task<string?> Ask(HttpClient client, Uri document, CancellationToken end)
    {
        using var answer = await client.GetAsync(document, end);
        return answer.IsSuccessStatusCode ? await answer.Content.ReadAsStringAsync(end) : null;
    }
}
