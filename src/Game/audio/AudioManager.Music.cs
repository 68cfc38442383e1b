/*
 * Runs music from its delay to its end. startMusic sets the wait, updateMusic counts it down and
 * calls begin, and playNext then moves on whenever the source has stopped. When playNext has
 * nothing left, the player destroys itself; while it is leaving, Update does so after the fade.
 */
namespace ClientCore;

// Music fades in, plays the tracks of its list in turn, and fades out when newer music comes.
public sealed partial class AudioManager
{
    private readonly List<AudioTrack> _fileList = [];
    private AudioSound? _following;
    private int _listNum;
    private float _wait;

    /// <summary>Plays another list when the current track is over.</summary>
    public void follow(AudioSound next)
    {
        _following = next;
        // A looping track would never stop, and the next list begins only after that.
        _audioSource.Loop = false;
    }

    private void startMusic()
    {
        if (!_sound.TakesOverLate) endOthers();
        _wait = _sound.Delay;
        if (_wait <= 0) begin();
    }

    private void updateMusic(float seconds)
    {
        if (_wait <= 0)
        {
            if (!Leaving && !_audioSource.IsPlaying && !playNext()) mDestroy();
            return;
        }
        _wait -= seconds;
        if (_wait > 0) return;
        if (_sound.TakesOverLate) endOthers();
        begin();
    }

    private void endOthers()
    {
        foreach (AudioManager player in AudioSubject.GetInstance().Players)
            if (player.IsMusic && player != this) player.leaveForOther();
    }

    private void leaveForOther()
    {
        // Music still waiting has nothing to fade and must not start later.
        if (_wait > 0) mDestroy();
        else leave(_sound.Define.m_fadeOut * .001f);
    }

    private void begin()
    {
        _volume = .1f * _sound.Define.m_volume;
        _fade = new AudioGlide(0);
        _fade.To(1, _sound.Define.m_fadeIn * .001f);
        _fileList.Clear();
        // A copy, because playNext removes tracks and the sound's own list serves later events
        // too.
        _fileList.AddRange(_sound.Tracks);
        _listNum = 0;
        if (_sound.ForEver) play(_sound.First, true);
        else playNext();
    }

    /// <summary>False when the list is over.</summary>
    private bool playNext()
    {
        if (_following is { } next)
        {
            (_sound, _following) = (next, null);
            begin();
            return true;
        }
        if (_fileList.Count == 0 || _sound.ForEver) return false;
        _listNum %= _fileList.Count;
        AudioTrack track = _fileList[_listNum];
        // After a removal the next track has moved to this index, so the number stays. Codes 0,
        // -1, -1 play as A, B, C, B, C.
        if (track.Once) _fileList.RemoveAt(_listNum);
        else _listNum++;
        play(track, forEver: _fileList.Count == 1 && !track.Once);
        // Without its clip a track would only come round again; once the list is empty, the music
        // ends.
        if (_audioSource.Clip is null) _fileList.Remove(track);
        return true;
    }
}
