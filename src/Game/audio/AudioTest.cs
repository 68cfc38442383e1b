namespace ClientCore;

/// <summary>Plays two sounds a second after it appears, to try whether anything is heard.</summary>
public sealed class AudioTest : Component, IUpdate
{
    private double _start;

    protected override void Start() => _start = Clock.RealTime;

    public void Update()
    {
        if (Clock.RealTime - _start <= 1) return;
        AudioMain.Singleton.eventInit(99);
        AudioMain.Singleton.eventInit(131);
        Enabled = false;
    }
}
