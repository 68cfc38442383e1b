namespace ClientCore;

/// <summary>Plays the game's sounds by number: <c>AudioMain.Singleton.eventInit(3)</c>.</summary>
public sealed class AudioMain
{
    private AudioMain() { }

    public static AudioMain Singleton { get; } = new();

    /// <summary>Plays a sound event, a row of AudioEvent.tab.</summary>
    public void eventInit(int eventID) { }

    public void StopAllAudio() { }

    public void PauseAllAudio() { }

    public void ResumeAllAudio() { }
}
