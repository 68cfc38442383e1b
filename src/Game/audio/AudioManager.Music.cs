namespace ClientCore;

// Music fades in, plays the tracks of its list in turn, and fades out when newer music comes.
public sealed partial class AudioManager
{
    private readonly List<AudioTrack> fileList = [];
    private AudioSound? following;
    private int list_num;
    private float wait;

    /// <summary>Plays another list when the current track is over.</summary>
    public void follow(AudioSound next)
    {
        following = next;
        audioSource.Loop = false;
    }

    private void startMusic()
    {
        if (!sound.TakesOverLate) endOthers();
        wait = sound.Delay;
        if (wait <= 0) begin();
    }

    private void updateMusic(float seconds)
    {
        if (wait <= 0)
        {
            fade.Advance(seconds);
            if (Leaving ? fade.Arrived : !audioSource.IsPlaying && !playNext()) mDestroy();
            return;
        }
        wait -= seconds;
        if (wait > 0) return;
        if (sound.TakesOverLate) endOthers();
        begin();
    }

    private void endOthers()
    {
        foreach (AudioManager player in AudioSubject.GetInstance().Players)
            if (player.IsMusic && player != this) player.leave();
    }

    private void leave()
    {
        if (wait > 0) mDestroy();
        if (Leaving) return;
        Leaving = true;
        fade.To(0, sound.Define.m_fadeOut * .001f);
    }

    private void begin()
    {
        volume = .1f * sound.Define.m_volume;
        fade = new AudioGlide(0);
        fade.To(1, sound.Define.m_fadeIn * .001f);
        fileList.Clear();
        fileList.AddRange(sound.Tracks);
        list_num = 0;
        if (sound.ForEver) play(sound.First, true);
        else playNext();
    }

    /// <summary>False when the list is over.</summary>
    private bool playNext()
    {
        if (following is { } next)
        {
            (sound, following) = (next, null);
            begin();
            return true;
        }
        if (fileList.Count == 0 || sound.ForEver) return false;
        list_num %= fileList.Count;
        AudioTrack track = fileList[list_num];
        if (track.Once) fileList.RemoveAt(list_num);
        else list_num++;
        play(track, forEver: fileList.Count == 1 && !track.Once);
        if (audioSource.Clip is null) fileList.Remove(track);
        return true;
    }
}
