namespace ClientCore;

/// <summary>
/// Plays the game's sounds by number: <c>AudioMain.Singleton.eventInit(3)</c>. Six tables say what a number means.
/// </summary>
public sealed partial class AudioMain : TSingleton<AudioMain>
{
    /// <summary>Stands in the tables where a column says nothing.</summary>
    public const int NotSet = -999;

    private Node? _audio;

    private AudioMain() { }

    /// <summary>Keeps the node below which everything sounds; it outlives the scenes.</summary>
    public void Init(Node parent)
    {
        _audio = parent;
        Button.PlaySound = eventInit;
        ToolsFunctions.Log("AudioMain Initial OK");
    }

    /// <summary>Plays a sound event, a row of AudioEvent.tab.</summary>
    public void eventInit(int eventID)
    {
        if (find(TableDB.Singleton.AudioEventTable, eventID, "AudioEventTable") is not { } row) return;
        bool holdsBus = AudioBusGroups.Singleton.choose(row);
        // One fanfare at a time: whoever takes one present after the other would hear them all.
        if (holdsBus) AudioBusGroups.Singleton.endFanfares();
        foreach (int id in row.m_action)
        {
            if (find(TableDB.Singleton.AudioActionTable, id, "AudioActionTable") is not { } action) break;
            if (action.m_defineID < 1) continue;
            if (find(TableDB.Singleton.AudioDefineTable, action.m_defineID, "AudioDefineTable") is { } define)
                run(action, define, holdsBus);
        }
        AudioBusGroups.Singleton.giveBack();
    }

    /// <summary>Plays a sound by itself, without an event.</summary>
    public void defineInit(TableAudioDefine define) =>
        run(new TableAudioAction { m_action = (int)AUDIO_TYPE.PLAY, m_delay = 0 }, define, false);

    /// <summary>Takes changes of the tables over.</summary>
    public void ReadAgain()
    {
        _known.Clear();
        AudioBusGroups.Singleton.ReadAgain();
    }

    public void StopAllAudio() => toAll(AUDIO_TYPE.STOP);

    public void PauseAllAudio() => toAll(AUDIO_TYPE.PAUSE);

    public void ResumeAllAudio() => toAll(AUDIO_TYPE.RESUME);

    /// <summary>The row with this id; none, and a log line, when there is none.</summary>
    internal static T? find<T>(Table<T> table, int id, string name) where T : TableInterface, new()
    {
        if (table.Find(id) is { } row) return row;
        // A table that has not been loaded at all has been reported already.
        if (table.RowCount() > 0) ToolsFunctions.LogError($"Init Scene Error! {name} id error! {name} id is[{id}]");
        return null;
    }

    private static void toAll(AUDIO_TYPE type)
    {
        foreach (AudioManager player in AudioSubject.GetInstance().Players) player.AudioAction(type);
    }

    private void run(TableAudioAction action, TableAudioDefine define, bool holdsBus)
    {
        List<AudioTrack> tracks = tracksOf(define);
        List<AudioManager> players = [.. AudioSubject.GetInstance().Players.Where(player => !player.Leaving)];
        if ((AUDIO_TYPE)action.m_action != AUDIO_TYPE.PLAY)
        {
            foreach (AudioManager player in players)
                if (isFrom(tracks, player)) player.AudioAction((AUDIO_TYPE)action.m_action);
            return;
        }

        if (tracks.Count == 0 || choose(define, tracks, players) is not { } sound) return;
        if (players.Exists(player => player.File == sound.First.File && (player.IsMusic || player.Limited))) return;
        if (sound.Follows && players.FindLast(player => player.IsMusic) is { } music)
        {
            music.follow(sound);
            return;
        }
        int limit = define.m_global == NotSet || sound.IsMusic ? 0
            : find(TableDB.Singleton.AudioGlobalTable, define.m_global, "AudioGlobalTable")?.m_Millisecond ?? 0;
        sound = sound with { Delay = action.m_delay * .001f, Limit = limit };
        new Node("audio", _audio.Exists() ? _audio : null).Add<AudioManager>().audioSet(sound, holdsBus);
    }
}
