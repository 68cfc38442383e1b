namespace ClientCore;

/// <summary>What an action of a sound event does to its sound.</summary>
public enum AUDIO_TYPE
{
    PLAY = 1,
    PAUSE,
    RESUME,
    STOP,
}
