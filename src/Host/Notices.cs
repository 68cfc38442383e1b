using Tmds.DBus.Protocol;

namespace Host;

/// <summary>Notices on the player's desktop, for when the game is out of sight. A desktop that shows none stays silent.</summary>
public static class Notices
{
    private const string Service = "org.freedesktop.Notifications", Place = "/org/freedesktop/Notifications";
    private const int AsTheDesktopLikes = -1;

    private static readonly SemaphoreSlim OneByOne = new(1);
    private static uint _shown;

    /// <summary>Shows a notice in place of the last one.</summary>
    public static Task Show(string title, string text) =>
        Ask(async desktop => _shown = await desktop.CallMethodAsync(Notify(desktop, title, text),
            static (Tmds.DBus.Protocol.Message answer, object? _) => answer.GetBodyReader().ReadUInt32()));

    /// <summary>Takes the notice away, if the desktop still has it.</summary>
    public static Task Clear() => _shown == 0 ? Task.CompletedTask : Ask(async desktop =>
    {
        (uint last, _shown) = (_shown, 0);
        await desktop.CallMethodAsync(Close(desktop, last));
    });

    // The game must never wait for a desktop, nor fail with it.
    private static Task Ask(Func<DBusConnection, Task> question) => Task.Run(async () =>
    {
        await OneByOne.WaitAsync();
        try
        {
            if (Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is not { Length: > 0 } bus) return;
            using var desktop = new DBusConnection(bus);
            await desktop.ConnectAsync();
            await question(desktop);
        }
        catch (Exception e)
        {
            Log.Info($"The desktop shows no notices: {e.Message}");
        }
        finally
        {
            OneByOne.Release();
        }
    });

    private static MessageBuffer Notify(DBusConnection desktop, string title, string text)
    {
        using MessageWriter writer = desktop.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Place, Service, "Notify", "susssasa{sv}i");
        writer.WriteString(title);
        writer.WriteUInt32(_shown);
        writer.WriteString("applications-games");
        writer.WriteString(title);
        writer.WriteString(text);
        writer.WriteArray(Array.Empty<string>());
        writer.WriteDictionary(new Dictionary<string, VariantValue>());
        writer.WriteInt32(AsTheDesktopLikes);
        return writer.CreateMessage();
    }

    private static MessageBuffer Close(DBusConnection desktop, uint notice)
    {
        using MessageWriter writer = desktop.GetMessageWriter();
        writer.WriteMethodCallHeader(Service, Place, Service, "CloseNotification", "u");
        writer.WriteUInt32(notice);
        return writer.CreateMessage();
    }
}
