using System.Runtime.InteropServices;
using App;
using Host;

Options options;
try { options = Options.Read(args); }
catch (FormatException e)
{
    Console.Error.WriteLine($"{e.Message} The options are:\n{Options.Text}");
    return 2;
}
if (options.Help)
{
    Console.WriteLine($"./play starts Pipgrove. Its options:\n{Options.Text}");
    return 0;
}

Log.Verbose = Device.IsDebug = options.Log;
if (options.Profile is { } profile) Files.UseProfile(profile);
// Example data stays out of the player's own record, and goes with the program.
else if (options.IsTrial)
{
    string examples = Directory.CreateTempSubdirectory("pipgrove-trial-").FullName;
    Files.UseProfile(examples);
    AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(examples, true);
}
// What is tried in an editor is no part of the player's game.
if (options.Edit is not null) Files.UseProfile(Path.Combine(Files.Persistent, "editor"));
if (options.Replay is { } record && Start.Load(record) is { } flaw)
{
    Console.Error.WriteLine(flaw);
    return 2;
}
if (!Directory.Exists(Files.Shipped))
{
    Console.Error.WriteLine($"There is no data in {Files.Shipped}. ./play builds it.");
    return 1;
}

if (options.Edit == "scores")
{
    string? fault = ClientCore.EditorFileManager.OutputLevelScoreToCsv();
    if (fault is null) Console.WriteLine($"The star scores of all levels stand in {ClientCore.EditorFileManager.ScoreFile}");
    else Console.Error.WriteLine(fault);
    return fault is null ? 0 : 1;
}

// Until then a second Ctrl+C ends the program whatever is not saved.
long again = 0;
bool hungUp = false;
Task preparing = Task.Run(() => Start.Prepare(options));
using Display? display = Display.Open("Pipgrove", options.Size.Width, options.Size.Height, options.Adapts);
preparing.Wait();
if (display is null) return 3;
if (options.Bench) return new Benchmark(display).Run() ? 0 : 1;

SoundDevice.Open();
using var end = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Quit);
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Interrupt);
using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, HangUp);

ShowSides();
ClientCore.Scene.Singleton.Moved += ShowSides;
var loop = new Loop(display) { Speed = options.Speed };
loop.Shown += ShowIcon;
loop.Shown += SoundDevice.Look;
if (options.Timing) Timing.Watch(loop, options);
if (options.Shot is { } file) loop.Shown += () =>
{
    if (Clock.RealTime < options.After) return;
    display.Capture().Save(file);
    Application.Quit();
};
Neighbourhood.Open();
Start.Open(options);
loop.Run();
Neighbourhood.Close();
return 0;

// The first picture need not wait for it.
void ShowIcon()
{
    loop.Shown -= ShowIcon;
    if (Pictures.Named("icon") is { } icon) display.SetIcon(icon);
}

void ShowSides() => display.Surroundings = ClientCore.Scenery.Beside();

// Ctrl+C in the terminal of an editor must not cost what is not saved.
void Interrupt(PosixSignalContext signal)
{
    signal.Cancel = true;
    if (Environment.TickCount64 < again) Application.Quit();
    else Application.AskToQuit(() =>
    {
        again = Environment.TickCount64 + 5000;
        Console.Error.WriteLine("Not everything is saved: the window asks what becomes of it. Ctrl+C twice ends without it.");
    });
}

// Nor must a terminal that is closed. Nobody reads there any more what is written. It closes once, though the shell says so, too.
void HangUp(PosixSignalContext signal)
{
    signal.Cancel = true;
    if (!Interlocked.Exchange(ref hungUp, true)) Application.AskToQuit(static () => { });
}

// Asked to end from outside, the game saves and ends as when its window is closed.
static void Quit(PosixSignalContext signal)
{
    signal.Cancel = true;
    Application.Quit();
}
