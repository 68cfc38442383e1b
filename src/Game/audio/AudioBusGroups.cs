namespace ClientCore;

/// <summary>
/// The volumes of the buses: 0 music, 1 the board, 2 jingles, 3 obstacles, 4 animals, 5 windows, 6 voices. An event may
/// choose another group of volumes for as long as its sound lasts, so that the music steps back for a fanfare.
/// </summary>
public sealed class AudioBusGroups : TSingleton<AudioBusGroups>
{
    private const int First = 1;
    private const float FanfareFade = 0.3f;

    private float[] _busVolumeGroupNow = [];

    private AudioBusGroups() => busGroupTableNow(First);

    public int BusGroup { get; private set; }
    public int BusReturn { get; private set; }

    /// <summary>Seconds that the way to the current group takes, and the way back.</summary>
    public float BusDelayNow { get; private set; }
    public float BusDelayPast { get; private set; }

    /// <summary>Seconds that the change under way takes.</summary>
    public float Delay { get; private set; }

    /// <summary>Volume of a bus in the current group; a bus without one is at full volume.</summary>
    public float volume(int bus) => bus >= 0 && bus < _busVolumeGroupNow.Length ? _busVolumeGroupNow[bus] : 1;

    /// <summary>Does what an event says about the buses. True when other volumes hold until its sounds are over.</summary>
    public bool choose(TableAudioEvent row)
    {
        // A sound without volumes of its own does not say how fast the music comes back after a fanfare.
        if (row is { m_busGroup: AudioMain.NotSet, m_busReturn: AudioMain.NotSet }) return false;
        if (row.m_busReturn != AudioMain.NotSet) BusReturn = row.m_busReturn;
        if (row.m_busFadeIn != AudioMain.NotSet) BusDelayNow = row.m_busFadeIn * .001f;
        if (row.m_busFadeOut != AudioMain.NotSet) BusDelayPast = row.m_busFadeOut * .001f;
        if (row.m_busGroup == AudioMain.NotSet) return false;
        // For a fanfare that nobody hears the music does not step back.
        bool isForAWhile = row.m_busReturn != AudioMain.NotSet && row.m_busReturn != row.m_busGroup;
        if (isForAWhile && !GameRecord.System.IsEffectMusicOn()) return false;
        change(row.m_busGroup, BusDelayNow);
        return BusGroup != BusReturn;
    }

    /// <summary>Returns to the usual volumes, unless a sound still plays for which others were chosen.</summary>
    public void giveBack()
    {
        if (BusReturn == 0 || BusReturn == BusGroup) return;
        if (!AudioSubject.GetInstance().Players.Any(player => player.HoldsBus)) change(BusReturn, BusDelayPast);
    }

    /// <summary>Ends the fanfares for which others step back: another one begins, or their scene is left.</summary>
    public void endFanfares()
    {
        foreach (AudioManager player in AudioSubject.GetInstance().Players)
            if (player.HoldsBus) player.leave(FanfareFade);
    }

    /// <summary>Makes the volumes of a group current.</summary>
    public void busGroupTableNow(int busGroupID)
    {
        if (AudioMain.find(TableDB.Singleton.AudioBusTable, busGroupID, "AudioBusTable") is { } row)
            _busVolumeGroupNow = row.m_busTable;
    }

    /// <summary>Takes changes of the current group over.</summary>
    public void ReadAgain() => busGroupTableNow(Math.Max(First, BusGroup));

    private void change(int group, float seconds)
    {
        (BusGroup, Delay) = (group, seconds);
        busGroupTableNow(group);
        AudioSubject.GetInstance().NotifyBus();
    }
}
