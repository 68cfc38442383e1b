namespace ClientCore;

/// <summary>Stands for one player in the list.</summary>
public sealed class AudioObserver(AudioManager player) : Observer
{
    public AudioManager AudioManager => player;

    public override void Update() => player.followBus();
}
