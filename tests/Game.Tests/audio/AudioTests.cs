namespace GameTests;

public class AudioTests : GameTest
{
    private const float Tick = 1 / 60f;

    public AudioTests()
    {
        Directory.CreateDirectory(Path.Combine(Files.Shipped, "Audio"));
        SoundClip.Forget();
        foreach (var (name, seconds) in new[] { ("tap", .1f), ("ring", .5f), ("fanfare", 1f), ("map", 2f), ("level", 2f), ("end", 1f) })
            WriteSound(name, seconds);
        TableDB tables = TableDB.Singleton;
        tables.AudioFileTable.Fill(Folder, [.. new[] { "tap", "ring", "fanfare", "map", "level", "end", "lost" }
            .Select((name, i) => new TableAudioFile { m_Index = i + 1, m_audioName = name })]);
        tables.AudioBusTable.Fill(Folder,
            new TableAudioBus { m_Index = 1, m_busTable = [1, 1] }, new TableAudioBus { m_Index = 2, m_busTable = [.3f, 1] });
        tables.AudioGlobalTable.Fill(Folder, new TableAudioGlobal { m_Index = 1, m_Millisecond = 150 });
        AudioMain.Singleton.Init(new Node("Main"));
    }

    public override void Dispose()
    {
        SoundClip.Forget();
        base.Dispose();
    }

    [Fact]
    public void An_effect_is_heard_once_and_leaves_nothing()
    {
        Define(1, Sfx("1", "0"));
        Play(1);
        Assert.Equal(["tap"], Heard());
        Pass(.2f);
        Assert.Empty(Heard());
        Assert.Empty(World.Find("Main")!.Children);
    }

    private sealed class Paper : WWindow;

    [Fact]
    public void A_window_is_heard_as_it_comes_and_goes_but_not_when_it_only_comes_back_to_the_fore()
    {
        Define(73, Sfx("1", "0"));
        Define(74, Sfx("2", "0"));
        var node = new Node("Paper");
        var paper = node.Add<Paper>();
        paper.showTweeners = [node.Add<TweenScale>()];
        paper.IDisplay(false);
        paper.Show(null);
        Assert.Equal(["tap"], Heard());
        Pass(2);
        paper.ToFore();
        Assert.Empty(Heard());
        paper.ToBack();
        Assert.Equal(["ring"], Heard());
    }

    [Fact]
    public void A_limited_effect_starts_again_only_after_its_time()
    {
        TableAudioDefine ring = Sfx("2", "0");
        ring.m_global = 1;
        Define(1, ring);
        Play(1);
        World.Step();
        for (int i = 0; i < 8; i++) World.Step();
        Play(1);
        Assert.Single(Heard());
        World.Step();
        World.Step();
        Play(1);
        Assert.Equal(2, Heard().Length);
    }

    [Theory]
    [InlineData("1|2", "3|1", 4000, "tap:3000 ring:1000")] // by weight
    [InlineData("1|2", "0|0", 4000, "tap:2000 ring:2000")]
    [InlineData("1|2", "-3|-3", 4000, "tap:2000 ring:2000")] // never the same twice in a row
    [InlineData("1", "-3", 10, "tap:10")]
    [InlineData("7|1|99", "-3|-3|-3", 10, "lost:5 tap:5")] // a row that is missing is left out
    public void Effects_are_drawn_by_their_codes(string files, string codes, int draws, string expected)
    {
        Define(1, Sfx(files, codes));
        Dictionary<string, int> counts = [];
        string last = "";
        for (int i = 0; i < draws; i++)
        {
            Play(1);
            string file = Assert.Single(Heard());
            counts[file] = counts.GetValueOrDefault(file) + 1;
            if (codes.Contains("-3") && files != "1") Assert.NotEqual(last, file);
            last = file;
            AudioMain.Singleton.StopAllAudio();
        }
        foreach (string pair in expected.Split(' '))
        {
            int count = int.Parse(pair.Split(':')[1]);
            Assert.InRange(counts[pair.Split(':')[0]], count * .9, count * 1.1);
        }
    }

    [Fact]
    public void New_music_fades_in_while_the_old_one_fades_out_and_the_same_music_goes_on()
    {
        Define(1, Music("4", "-2"));
        Define(2, Music("5", "-2"));
        Play(1);
        Pass(5);
        Assert.Equal(1, Volume("map"), .01);

        Play(2);
        Pass(.25f);
        Assert.Equal(.5, Volume("map"), .05);
        Assert.Equal(.5, Volume("level"), .05);
        Play(2);
        Assert.Equal(["map", "level"], Heard());

        Play(1); // back before the old map music has gone: it has to be heard again
        Pass(1);
        Assert.Equal(["map"], Heard());
        Assert.Equal(1, Volume("map"), .01);
    }

    [Fact]
    public void Late_music_leaves_the_old_one_alone_until_it_starts()
    {
        Define(1, Music("4", "-2"));
        Define(2, Music("5", "-6"), delay: 2000);
        Play(1);
        Pass(1);
        Play(2);
        Pass(1.9f);
        Assert.Equal(1, Volume("map"), .01);
        Pass(.4f);
        Assert.InRange(Volume("map"), .3, .7);
        Pass(.5f);
        Assert.Equal(["level"], Heard());
    }

    [Fact]
    public void A_playlist_plays_its_tracks_in_turn_and_another_one_follows_the_current_track()
    {
        Define(1, Music("6|4|5", "0|-1|-1"));
        Define(2, Music("6", "-3"));
        Play(1);
        Pass(.5f);
        string order = "";
        for (int i = 0; i < 7; i++, Pass(1)) order += $"{Assert.Single(Heard())} ";
        Assert.Equal("end map map level level map map ", order);

        Play(2);
        Assert.NotEqual(["end"], Heard());
        Pass(2);
        Assert.Equal(["end"], Heard());
        Pass(1);
        Assert.Empty(Heard());
        Play(2); // nothing plays: the list begins at once
        Assert.Equal(["end"], Heard());
    }

    [Fact]
    public void Music_steps_back_for_a_fanfare_until_it_is_over()
    {
        Define(1, Music("4", "-2"));
        Define(2, Sfx("3", "0"), row => (row.m_busGroup, row.m_busReturn, row.m_busFadeIn, row.m_busFadeOut) = (2, 1, 200, 400));
        Define(3, Sfx("1", "0"));
        Play(1);
        Pass(1);
        Play(2);
        Pass(.1f);
        Assert.Equal(.65, Volume("map"), .05);
        Pass(.2f);
        Assert.Equal(.3, Volume("map"), .01);
        Play(3); // a short sound in between gives nothing back
        Pass(.3f);
        Assert.Equal(.3, Volume("map"), .01);
        Pass(.6f);
        Assert.InRange(Volume("map"), .4, .9);
        Pass(.4f);
        Assert.Equal(1, Volume("map"), .01);
    }

    [Fact]
    public void The_switches_silence_what_plays_and_hold_over_a_restart()
    {
        Define(1, Music("4", "-2"));
        Define(2, Sfx("3", "0"));
        Play(1);
        Play(2);
        Pass(.6f);
        AudioGlobal.Singleton.mSetMusicOnOff();
        World.Step();
        Assert.Equal((0, 1), (Volume("map"), Volume("fanfare")));
        AudioGlobal.Singleton.mSetSfxOnOff();
        AudioGlobal.Singleton.mSetMusicOnOff();
        World.Step();
        Assert.Equal((1, 0), (Volume("map"), Volume("fanfare")));
        GameRecord.Singleton.TickSaveRecord();

        Singletons.Reset();
        Assert.True(GameRecord.System.IsMusicOn());
        Assert.False(GameRecord.System.IsEffectMusicOn());
    }

    [Fact]
    public void Stopping_everything_lets_the_same_music_start_at_once()
    {
        Define(1, Music("4|5", "-1|-1"));
        Play(1);
        Pass(1);
        AudioMain.Singleton.PauseAllAudio();
        Pass(3);
        Assert.Equal(["map"], Heard());
        AudioMain.Singleton.StopAllAudio();
        Assert.Empty(Heard());
        Play(1);
        Assert.Equal(["map"], Heard());
    }

    [Fact]
    public void An_event_can_end_one_sound_and_play_another_in_its_place()
    {
        Define(1, Sfx("2", "0"));
        Define(2, Sfx("2", "0"), type: AUDIO_TYPE.STOP);
        Define(3, Sfx("3", "0"), row => row.m_action = [2, 3]);
        Play(1);
        Play(3);
        Assert.Equal(["fanfare"], Heard());
    }

    [Fact]
    public void Missing_rows_are_named_and_end_only_what_needs_them()
    {
        Define(1, Sfx("1", "0"), row => row.m_action = [1, 98, 2]);
        Define(2, Sfx("2", "0"));
        Play(1);
        Play(97);
        Assert.Equal(["tap"], Heard());
        string log = ReadLog(LogLevel.Error);
        Assert.Contains("Init Scene Error! AudioActionTable id error! AudioActionTable id is[98]", log);
        Assert.Contains("Init Scene Error! AudioEventTable id error! AudioEventTable id is[97]", log);
    }

    [Theory]
    [InlineData("eating 1", true, 4)]
    [InlineData("eating 1", false, 1)]
    [InlineData("eating 1 2", true, 2)]
    [InlineData("eating 1 2|eating 1 1", true, 3)]
    [InlineData("sleeping 1", true, 0)]
    public void Figures_are_heard_in_step_with_their_animations(string sounds, bool loops, int expected)
    {
        Define(1, Sfx("3", "0"));
        var node = new Node("lion");
        var figure = node.Add<FigurePicture>();
        var audio = node.Add<AudioAnimation>();
        audio.strAudioAnimation = (STR_AUDIO_ANIMATION[])LayoutValues.Read(typeof(STR_AUDIO_ANIMATION[]), sounds)!;

        float length = figure.Length("eating");
        figure.Play("eating", loops);
        int heard = 0;
        for (float t = 0; t < 3.5f * length; t += Tick)
        {
            World.Step();
            heard += Heard().Length;
            AudioMain.Singleton.StopAllAudio();
        }
        Assert.Equal(expected, heard);
    }

    private readonly List<TableAudioEvent> _events = [];
    private readonly List<TableAudioAction> _actions = [];
    private readonly List<TableAudioDefine> _defines = [];

    /// <summary>An event with one action that plays one definition, all with the same id.</summary>
    private void Define(int id, TableAudioDefine define, Action<TableAudioEvent>? more = null, int delay = 0,
        AUDIO_TYPE type = AUDIO_TYPE.PLAY)
    {
        const int none = AudioMain.NotSet;
        TableAudioEvent row = new()
        { m_Index = id, m_busFadeIn = none, m_busFadeOut = none, m_busGroup = none, m_busReturn = none, m_action = [id] };
        more?.Invoke(row);
        define.m_Index = id;
        _events.Add(row);
        _actions.Add(new TableAudioAction { m_Index = id, m_action = (int)type, m_delay = delay, m_defineID = id });
        _defines.Add(define);
        TableDB.Singleton.AudioEventTable.Fill(Folder, [.. _events]);
        TableDB.Singleton.AudioActionTable.Fill(Folder, [.. _actions]);
        TableDB.Singleton.AudioDefineTable.Fill(Folder, [.. _defines]);
    }

    private static TableAudioDefine Sfx(string files, string codes) => Row("sfx", bus: 1, files, codes);
    private static TableAudioDefine Music(string files, string codes) => Row("music", bus: 0, files, codes);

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

    private static void Play(int id) => AudioMain.Singleton.eventInit(id);

    private static void Pass(float seconds)
    {
        for (float t = 0; t < seconds - Tick / 2; t += Tick) World.Step();
    }

    private static string[] Heard() => [.. AudioSubject.GetInstance().Players.Select(player => player.File)];

    private static float Volume(string file) =>
        AudioSubject.GetInstance().Players.Last(player => player.File == file).Node.Get<SoundSource>()!.Volume;

    private static void WriteSound(string name, float seconds)
    {
        int bytes = (int)(seconds * Mixer.Rate) * 4;
        byte[] file = [.. "RIFF"u8, .. BitConverter.GetBytes(36 + bytes), .. "WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 2, 0,
            .. BitConverter.GetBytes(Mixer.Rate), .. BitConverter.GetBytes(Mixer.Rate * 4), 4, 0, 16, 0,
            .. "data"u8, .. BitConverter.GetBytes(bytes), .. new byte[bytes]];
        File.WriteAllBytes(Path.Combine(Files.Shipped, "Audio", name + ".wav"), file);
    }
}
