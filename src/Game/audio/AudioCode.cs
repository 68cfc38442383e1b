namespace ClientCore;

/// <summary>What stands beside each file of a definition, in m_type: how the file is chosen, and how often it plays.</summary>
public static class AudioCode
{
    // Effects: above 0 it is the file's share in the draw; with 0 any file plays, once.

    /// <summary>Again and again, as with every number below <see cref="SfxLast"/>.</summary>
    public const int SfxForEver = -1;

    /// <summary>Never the same file twice running.</summary>
    public const int SfxAnother = -3;

    /// <summary>The last file plays instead, unless another one of the definition is still heard.</summary>
    public const int SfxLast = -4;

    // Music is a playlist: with -1 the file comes again in its turn.

    /// <summary>The file leaves the list when it begins.</summary>
    public const int MusicOnce = 0;

    /// <summary>No list: the first file plays for ever or, if this stands beside it, any one of them.</summary>
    public const int MusicForEver = -2;

    /// <summary>The list begins when the current track of other music is over; the file plays once, or in its turn.</summary>
    public const int MusicNextOnce = -3, MusicNext = -4;

    /// <summary>Beside the first file: until this music starts, the one before plays on undisturbed.</summary>
    public const int MusicLate = -6;
}
