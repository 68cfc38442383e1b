/*
 * Turns a definition into the one sound to start, or into none. tracksOf pairs its files with
 * their codes, and choose hands them to the rule for music or for effects, together with the
 * players that are not fading out. The draws need a list that is not empty, which run checks
 * beforehand.
 */
namespace ClientCore;

// Which of its files a definition plays, by the codes that stand beside them.
public sealed partial class AudioMain
{
    /// <summary>
    /// The same list is handed out at each call, so whoever removes tracks must work on a copy.
    /// ReadAgain empties this, or changed tables would go unnoticed.
    /// </summary>
    private readonly Dictionary<TableAudioDefine, List<AudioTrack>> _known = [];

    private List<AudioTrack> tracksOf(TableAudioDefine define)
    {
        if (_known.TryGetValue(define, out List<AudioTrack>? tracks)) return tracks;
        _known[define] = tracks = [];
        // A file without a row is left out, so the list can be shorter than m_file, or empty; a
        // missing code counts as 0.
        for (int i = 0; i < define.m_file.Length; i++)
            if (find(TableDB.Singleton.AudioFileTable, define.m_file[i], "AudioFileTable") is { } file)
                tracks.Add(new AudioTrack(file.m_audioName, i < define.m_type.Length ? define.m_type[i] : 0));
        return tracks;
    }

    /// <summary>None when nothing is to be heard now.</summary>
    private static AudioSound? choose(TableAudioDefine define, List<AudioTrack> tracks, List<AudioManager> players)
    {
        switch (define.m_rule)
        {
            case "music": return chooseMusic(define, tracks, players);
            case "sfx": return chooseEffect(define, tracks, players);
            default:
                ToolsFunctions.LogError($"AudioDefine.tab: row {define.m_ID} is neither music nor sfx");
                return null;
        }
    }

    private static AudioSound? chooseMusic(TableAudioDefine define, List<AudioTrack> tracks, List<AudioManager> players)
    {
        // Codes 0, -2 give index 1: the first file loops. With -2 in front the index is 0 and a
        // drawn file loops; -1 means a playlist.
        int forEver = tracks.FindIndex(track => track.Code == AudioCode.MusicForEver);
        if (forEver != 0) return new AudioSound(define, tracks, tracks[0], ForEver: forEver > 0);
        // One of several tunes was drawn already and goes on.
        if (players.Exists(player => player.IsMusic && isFrom(tracks, player))) return null;
        return new AudioSound(define, tracks, any(tracks), ForEver: true);
    }

    private static AudioSound? chooseEffect(TableAudioDefine define, List<AudioTrack> tracks, List<AudioManager> players)
    {
        if (tracks.Exists(track => track.Code > 0)) return new AudioSound(define, tracks, byWeight(tracks), ForEver: false);
        AudioTrack drawn = any(tracks);
        if (drawn.Code == AudioCode.SfxAnother) drawn = another(tracks);
        if (drawn.Code == AudioCode.SfxLast)
        {
            drawn = tracks[^1];
            if (players.Exists(player => player.File != drawn.File && isFrom(tracks, player))) return null;
        }
        return new AudioSound(define, tracks, drawn, ForEver: drawn.Code is AudioCode.SfxForEver or < AudioCode.SfxLast);
    }

    /// <summary>Does it play one of these files now?</summary>
    private static bool isFrom(List<AudioTrack> tracks, AudioManager player) => tracks.Exists(track => track.File == player.File);

    private static AudioTrack byWeight(List<AudioTrack> tracks)
    {
        // Shares 3 and 1 draw from 0 to 3: 0 to 2 fall below zero at the first file, 3 only at the
        // second. Without a share above 0, First would throw.
        int left = Global.Decor.Next(tracks.Sum(track => Math.Max(0, track.Code)));
        return tracks.First(track => track.Code > 0 && (left -= track.Code) < 0);
    }

    /// <summary>Any but the one that was heard last, unless there is no other.</summary>
    private static AudioTrack another(List<AudioTrack> tracks)
    {
        AudioSubject heard = AudioSubject.GetInstance();
        // The name is shared by all definitions that draw this way.
        List<AudioTrack> others = tracks.FindAll(track => track.File != heard.SfxName);
        AudioTrack drawn = any(others.Count > 0 ? others : tracks);
        heard.SfxName = drawn.File;
        return drawn;
    }

    private static AudioTrack any(List<AudioTrack> tracks) => tracks[Global.Decor.Next(tracks.Count)];
}
