using ClientCore;

namespace AudioEditor;

/// <summary>Plays what the tables say now, saved or not. What would not end by itself ends when it is asked for again.</summary>
public sealed class AudioPreview(TopPanel line)
{
    /// <summary>Seconds for which nobody waits until a sound ends.</summary>
    private const float Long = 15;

    private string _last = "";

    public void PlayEvent(int id) => Play($"Event_{id}", () => AudioMain.Singleton.eventInit(id));

    public void PlayDefine(TableAudioDefine row) => Play($"Define_{row.m_ID}", () => AudioMain.Singleton.defineInit(row));

    public void PlayFile(int id) => Play($"File_{id}", () => AudioMain.Singleton.defineInit(new()
    {
        m_file = [id],
        m_type = [0],
        m_rule = "sfx",
        m_global = AudioMain.NotSet,
        m_pitchMin = 1,
        m_pitchMax = 1,
        m_volumeMin = 10,
        m_volumeMax = 10,
    }));

    private void Play(string name, Action start)
    {
        bool ends = name == _last
            && AudioSubject.GetInstance().Players.Any(player => player.IsMusic
                || player.Node.Get<SoundSource>() is { Loop: true } or { Clip.Length: > Long });
        // The second half of a double click does not end what the first has begun.
        if (!Pointer.TakeTap() && ends) return;
        AudioMain.Singleton.StopAllAudio();
        _last = ends ? "" : name;
        if (ends) return;
        ConfigManager.Singleton.Try();
        start();
        // Music that waits for its time has no clip yet.
        var silent = AudioSubject.GetInstance().Players.FirstOrDefault(player => SoundClip.Find("Audio/" + player.File) == null);
        if (silent != null) line.showHint($"{silent.File} is not built yet: press F5");
        else line.closeHint();
    }
}
