/*
 * Gives the sound tests a small world of their own: silent clips with known lengths, table rows
 * that name them, and an AudioMain bound to a fresh node. A test calls Define for its events,
 * which refills the event, action and definition tables, and then Play to start one by id. Pass
 * moves the world on in fixed steps, and Heard and Volume read the state of the players that
 * AudioSubject holds. Events have to be defined before they are played.
 */
namespace GameTests;

/// <summary>Short sounds and music in a folder of the test, and tables that play them.</summary>
public abstract class AudioTest : GameTest
{
    protected const float Tick = 1 / 60f;

    /// <summary>
    /// These lists gather the rows of the whole test, because Define fills the tables anew with
    /// everything defined so far.
    /// </summary>
    private readonly List<TableAudioEvent> _events = [];
    private readonly List<TableAudioAction> _actions = [];
    private readonly List<TableAudioDefine> _defines = [];

    protected AudioTest()
    {
        // This has to come before the clips are written, since WriteSound puts them under
        // Files.Shipped; the folder lies in the test's own, so it goes away with it.
        Files.Shipped = Path.Combine(Folder, "shipped");
        Directory.CreateDirectory(Path.Combine(Files.Shipped, "Audio"));
        SoundClip.Forget();
        foreach (var (name, seconds) in new[] { ("tap", .1f), ("ring", .5f), ("fanfare", 1f), ("map", 2f), ("level", 2f),
            ("end", 1f) })
            WriteSound(name, seconds);
        // File ids follow the order of the names: 1 tap, 2 ring, 3 fanfare, 4 map, 5 level, 6 end.
        // The seventh, lost, has a row but no sound file.
        TableDB tables = TableDB.Singleton;
        tables.AudioFileTable.Fill(Folder, [.. new[] { "tap", "ring", "fanfare", "map", "level", "end", "lost" }
            .Select((name, i) => new TableAudioFile { m_Index = i + 1, m_audioName = name })]);
        // Music uses bus 0 and effects bus 1, so group 2 lowers music to .3 and leaves effects at
        // 1.
        tables.AudioBusTable.Fill(Folder,
            new TableAudioBus { m_Index = 1, m_busTable = [1, 1] }, new TableAudioBus { m_Index = 2, m_busTable = [.3f, 1] });
        tables.AudioGlobalTable.Fill(Folder, new TableAudioGlobal { m_Index = 1, m_Millisecond = 150 });
        AudioMain.Singleton.Init(new Node("Main"));
    }

    /// <summary>
    /// The clips are forgotten before the base class deletes the folder that holds their files.
    /// </summary>
    public override void Dispose()
    {
        SoundClip.Forget();
        base.Dispose();
    }

    /// <summary>An event with one action that plays one definition, all with the same id.</summary>
    protected void Define(int id, TableAudioDefine define, Action<TableAudioEvent>? more = null, int delay = 0,
        AUDIO_TYPE type = AUDIO_TYPE.PLAY)
    {
        const int none = AudioMain.NotSet;
        TableAudioEvent row = new()
        { m_Index = id, m_busFadeIn = none, m_busFadeOut = none, m_busGroup = none, m_busReturn = none, m_action = [id] };
        // Runs before the row is stored, so a test can replace the default action list or set the
        // bus fields.
        more?.Invoke(row);
        define.m_Index = id;
        _events.Add(row);
        _actions.Add(new TableAudioAction { m_Index = id, m_action = (int)type, m_delay = delay, m_defineID = id });
        _defines.Add(define);
        TableDB.Singleton.AudioEventTable.Fill(Folder, [.. _events]);
        TableDB.Singleton.AudioActionTable.Fill(Folder, [.. _actions]);
        TableDB.Singleton.AudioDefineTable.Fill(Folder, [.. _defines]);
    }

    protected static TableAudioDefine Sfx(string files, string codes) => Row("sfx", bus: 1, files, codes);
    protected static TableAudioDefine Music(string files, string codes) => Row("music", bus: 0, files, codes);

    /// <summary>
    /// Equal lower and upper bounds for volume and pitch leave no spread, so tests can compare
    /// exact values; m_volume 10 is heard as 1. Fades last 500 ms.
    /// </summary>
    private static TableAudioDefine Row(string rule, int bus, string files, string codes) => new()
    {
        m_rule = rule,
        m_bus = bus,
        m_file = [.. files.Split('|').Select(int.Parse)],
        m_type = [.. codes.Split('|').Select(int.Parse)],
        m_global = AudioMain.NotSet,
        m_fadeIn = 500,
        m_fadeOut = 500,
        m_volume = 10,
        m_volumeMin = 10,
        m_volumeMax = 10,
        m_pitchMin = 1,
        m_pitchMax = 1,
    };

    protected static void Play(int id) => AudioMain.Singleton.eventInit(id);

    protected static void Pass(float seconds)
    {
        // The half tick taken off keeps rounding in the summed floats from adding a step: .1 s
        // gives 6 steps, not 7.
        for (float t = 0; t < seconds - Tick / 2; t += Tick) World.Step();
    }

    protected static string[] Heard() => [.. AudioSubject.GetInstance().Players.Select(player => player.File)];

    /// <summary>
    /// Takes the last player in the list when a file plays twice, and throws when none plays it.
    /// </summary>
    protected static float Volume(string file) =>
        AudioSubject.GetInstance().Players.Last(player => player.File == file).Node.Get<SoundSource>()!.Volume;

    private static void WriteSound(string name, float seconds)
    {
        // A frame is two channels of 16 bits, hence 4 bytes. The cast comes before the
        // multiplication so that the data ends on a whole frame.
        int bytes = (int)(seconds * Mixer.Rate) * 4;
        byte[] file = [.. "RIFF"u8, .. BitConverter.GetBytes(36 + bytes), .. "WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 2, 0,
            .. BitConverter.GetBytes(Mixer.Rate), .. BitConverter.GetBytes(Mixer.Rate * 4), 4, 0, 16, 0,
            .. "data"u8, .. BitConverter.GetBytes(bytes), .. new byte[bytes]];
        File.WriteAllBytes(Path.Combine(Files.Shipped, "Audio", name + ".wav"), file);
    }
}
