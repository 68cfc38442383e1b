namespace ClientCore;

/// <summary>What a player is asked to play: a definition, and what was drawn from it.</summary>
/// <param name="Tracks">The files to choose from; for music the playlist.</param>
/// <param name="First">The one that plays first.</param>
/// <param name="ForEver">It is played again and again.</param>
public sealed record AudioSound(TableAudioDefine Define, List<AudioTrack> Tracks, AudioTrack First, bool ForEver)
{
    public bool IsMusic => Define.m_rule == "music";

    /// <summary>Milliseconds in which the same file does not start again.</summary>
    public int Limit { get; init; }

    /// <summary>Seconds until it starts.</summary>
    public float Delay { get; init; }

    /// <summary>Until it starts, the music before plays on undisturbed.</summary>
    public bool TakesOverLate => IsMusic && Tracks[0].Code == AudioCode.MusicLate;

    /// <summary>It does not break off the music that plays, but follows its current track.</summary>
    public bool Follows => IsMusic && Tracks.Exists(track => track.Code is AudioCode.MusicNextOnce or AudioCode.MusicNext);
}

/// <summary>A file of a definition with its <see cref="AudioCode"/>.</summary>
public readonly record struct AudioTrack(string File, int Code)
{
    /// <summary>In a playlist: it leaves the list when it begins.</summary>
    public bool Once => Code is AudioCode.MusicOnce or AudioCode.MusicNextOnce;
}
