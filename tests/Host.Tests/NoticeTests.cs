/*
 * Starts a private dbus-daemon for each test and plays the notification service on it, so that
 * Notices can be checked without touching the real desktop. The session address travels through an
 * environment variable: a test sets it before it calls Notices, and Dispose restores the earlier
 * value and ends the daemon. Desktop notes what it is asked and answers, and the test compares
 * those notes.
 */
using System.Diagnostics;
using Host;
using Tmds.DBus.Protocol;

namespace HostTests;

/// <summary>A desktop of its own for one test: a bus, and somebody on it who shows notices.</summary>
public sealed class NoticeTests : IDisposable
{
    private const string Variable = "DBUS_SESSION_BUS_ADDRESS";

    private readonly string? _before = Environment.GetEnvironmentVariable(Variable);
    private readonly Process _bus =
        Process.Start(new ProcessStartInfo("dbus-daemon", "--session --nofork --print-address")
        { RedirectStandardOutput = true })!;
    private readonly string _address;

    /// <summary>
    /// The field initialisers have already started the daemon; ReadLine waits until it has printed
    /// its address, so the bus can be reached once a test begins.
    /// </summary>
    public NoticeTests() => _address = _bus.StandardOutput.ReadLine()!;

    public void Dispose()
    {
        Environment.SetEnvironmentVariable(Variable, _before);
        _bus.Kill();
        _bus.Dispose();
    }

    [Fact]
    public async Task A_notice_appears_on_the_desktop_and_goes_again()
    {
        Environment.SetEnvironmentVariable(Variable, _address);
        using var connection = new DBusConnection(_address);
        await connection.ConnectAsync();
        var desktop = new Desktop();
        // The handler goes in before the name is requested, so a call to that name finds somebody
        // to answer it.
        connection.AddMethodHandler(desktop);
        await connection.RequestNameAsync("org.freedesktop.Notifications", RequestNameOptions.Default);

        await Notices.Show("Pipgrove", "All your hearts are back.");
        await Notices.Clear();
        // A second Clear has nothing left to close, so "closed 7" is heard once.
        await Notices.Clear();
        Assert.Equal(["Pipgrove: All your hearts are back.", "closed 7"], desktop.Heard);
    }

    [Theory]
    [InlineData("")]
    [InlineData("unix:path=/nowhere")]
    public async Task Without_a_desktop_nothing_happens(string address)
    {
        Environment.SetEnvironmentVariable(Variable, address);
        // The limit turns a call that hangs into a failed test.
        await Notices.Show("Pipgrove", "Hello?").WaitAsync(TimeSpan.FromMinutes(1));
    }

    private sealed class Desktop : IPathMethodHandler
    {
        public List<string> Heard { get; } = [];
        public string Path => "/org/freedesktop/Notifications";
        public bool HandlesChildPaths => false;

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            Reader body = context.Request.GetBodyReader();
            bool shows = context.Request.MemberAsString == "Notify";
            if (shows)
            {
                // D-Bus arguments are read strictly in sequence: three values are skipped to reach
                // the title and the text.
                body.ReadString();
                body.ReadUInt32();
                body.ReadString();
                Heard.Add($"{body.ReadString()}: {body.ReadString()}");
            }
            else Heard.Add($"closed {body.ReadUInt32()}");
            using MessageWriter answer = context.CreateReplyWriter(shows ? "u" : "");
            // The signature "u" promises one unsigned number; this 7 is the id that Clear must
            // send back.
            if (shows) answer.WriteUInt32(7);
            context.Reply(answer.CreateMessage());
            return default;
        }
    }
}
