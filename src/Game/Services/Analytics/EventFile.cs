namespace Brimvale;

/// <summary>Writes events line by line: time, sink, name and parameters.</summary>
public sealed class EventFile(string path, string sink) : IAnalyticsSink
{
    public void Send(string eventName, IReadOnlyList<EventParameter> parameters)
    {
        var details = string.Concat(parameters.Select(parameter => $" {parameter.Key}={parameter.Value.ReplaceLineEndings(" ")}"));
        File.AppendAllText(path, $"{TimeService.Current.UTCTime:u} {sink} {eventName}{details}\n");
    }
}
