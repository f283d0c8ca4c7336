using Tmds.DBus.Protocol;

namespace Brimvale;

/// <summary>Messages through the notification service that Linux desktops share.</summary>
/// <param name="address">Of the bus; the player's own when left out.</param>
public sealed class DBusMessages(string? address = null) : DesktopMessages, IDisposable
{
    private const string Service = "org.freedesktop.Notifications";
    private const string Path = "/org/freedesktop/Notifications";

    /// <summary>The desktop decides how long a message stays.</summary>
    private const int UsualTime = -1;

    /// <summary>The service counts with numbers of its own.</summary>
    private readonly Dictionary<int, uint> _shown = [];
    private DBusConnection? _connection;

    public override async Task Show(int id, string title, string text)
    {
        var connection = await Connect();
        _shown[id] = await connection.CallMethodAsync(Notify(connection, _shown.GetValueOrDefault(id), title, text),
            static (Message answer, object? _) => answer.GetBodyReader().ReadUInt32());
    }

    public override async Task Dismiss()
    {
        if (_shown.Count == 0) return;
        var shown = _shown.Values.ToList();
        _shown.Clear();
        var connection = await Connect();
        foreach (var id in shown) await connection.CallMethodAsync(Close(connection, id));
    }

    public void Dispose() => _connection?.Dispose();

    private async Task<DBusConnection> Connect()
    {
        if (_connection != null) return _connection;
        var connection = new DBusConnection(address ?? DBusAddress.Session ?? throw new InvalidOperationException("This desktop has no message bus."));
        await connection.ConnectAsync();
        return _connection = connection;
    }

    private static MessageBuffer Notify(DBusConnection connection, uint replaced, string title, string text)
    {
        using var message = connection.GetMessageWriter();
        message.WriteMethodCallHeader(Service, Path, Service, "Notify", "susssasa{sv}i");
        message.WriteString("Brimvale");
        message.WriteUInt32(replaced);
        message.WriteString("");
        message.WriteString(title);
        message.WriteString(text);
        message.WriteArray(Array.Empty<string>());
        message.WriteDictionaryEnd(message.WriteDictionaryStart());
        message.WriteInt32(UsualTime);
        return message.CreateMessage();
    }

    private static MessageBuffer Close(DBusConnection connection, uint id)
    {
        using var message = connection.GetMessageWriter();
        message.WriteMethodCallHeader(Service, Path, Service, "CloseNotification", "u");
        message.WriteUInt32(id);
        return message.CreateMessage();
    }
}
