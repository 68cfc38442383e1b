/*
 * Starts sound events on two occasions: Update sees that the figure plays another animation, or
 * turn hears that a repeating one has completed a round. Both go by _lastAnimation and end in
 * audioAnimation, which runs through the entries of that name. Only Update changes the name, and
 * it makes the counters anew each time.
 */
namespace ClientCore;

/// <summary>Plays sound events in step with the animations of the figure on the same node.</summary>
public sealed class AudioAnimation : Component, IUpdate
{
    [Layout]
    public STR_AUDIO_ANIMATION[] strAudioAnimation = [];

    private int[] _played = [];
    private FigureVisual? _figure;
    private string _lastAnimation = "";

    static AudioAnimation() => LayoutValues.Teach(STR_AUDIO_ANIMATION.Read);

    protected override void Start()
    {
        _figure = Node.Get<FigureVisual>();
        if (_figure is not null) _figure.Completed += turn;
    }

    protected override void OnDestroy()
    {
        if (_figure is not null) _figure.Completed -= turn;
    }

    public void Update()
    {
        if (_figure is null || _figure.Playing == _lastAnimation) return;
        _lastAnimation = _figure.Playing;
        _played = new int[strAudioAnimation.Length];
        audioAnimation();
    }

    private void turn(string animation)
    {
        // Whoever was walking when the level was paused walks on the spot.
        if (GameWindow.Current is not null && GridManager.Instance().getMain() is { Paused: true }) return;
        // A round of an animation that Update has not noticed yet is passed over, or its sounds
        // would start twice.
        if (animation == _lastAnimation && _figure!.Playing == animation && _figure.Repeats) audioAnimation();
    }

    private void audioAnimation()
    {
        for (int i = 0; i < strAudioAnimation.Length; i++)
        {
            STR_AUDIO_ANIMATION entry = strAudioAnimation[i];
            if (entry.Name != _lastAnimation) continue;
            // With a count of 2 the counter reads 0, then 1, and both sound; at 2 the entry is
            // skipped.
            if (entry.Type == STR_AUDIO_ANIMATION.Counted && _played[i]++ >= entry.Count) continue;
            AudioMain.Singleton.eventInit(entry.ID);
        }
    }
}
