namespace ClientCore;

/// <summary>Plays sound events in step with the animations of the figure on the same node.</summary>
public sealed class AudioAnimation : Component, IUpdate
{
    [Layout]
    public STR_AUDIO_ANIMATION[] strAudioAnimation = [];

    private int[] played = [];
    private FigureVisual? figure;
    private string lastAnimation = "";

    static AudioAnimation() => LayoutValues.Teach(STR_AUDIO_ANIMATION.Read);

    protected override void Start()
    {
        figure = Node.Get<FigureVisual>();
        if (figure is not null) figure.Completed += turn;
    }

    protected override void OnDestroy()
    {
        if (figure is not null) figure.Completed -= turn;
    }

    public void Update()
    {
        if (figure is null || figure.Playing == lastAnimation) return;
        lastAnimation = figure.Playing;
        played = new int[strAudioAnimation.Length];
        audioAnimation();
    }

    private void turn(string animation)
    {
        if (animation == lastAnimation && figure!.Playing == animation && figure.Repeats) audioAnimation();
    }

    private void audioAnimation()
    {
        for (int i = 0; i < strAudioAnimation.Length; i++)
        {
            STR_AUDIO_ANIMATION entry = strAudioAnimation[i];
            if (entry.Name != lastAnimation) continue;
            if (entry.Type == STR_AUDIO_ANIMATION.Counted && played[i]++ >= entry.Count) continue;
            AudioMain.Singleton.eventInit(entry.ID);
        }
    }
}
