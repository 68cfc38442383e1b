using System.Collections;

namespace ClientCore;

/// <summary>
/// The lion tells, once, about a new button: its picture comes to the middle of the screen, changes there, and flies to the
/// place where the player finds it from now on.
/// </summary>
public abstract class LionNews : WWindow
{
    private const float FlightTime = 0.5f, ReadingTime = 3;
    private const string Talks = "shizi_cemian_jiaocheng_1", TalksOn = "shizi_cemian_jiaocheng_2";

    [Layout] public Node hint = null!;
    [Layout] public Label text = null!;

    /// <summary>Where the lion stands.</summary>
    [Layout] public Node tiger = null!;
    [Layout] public Picture m_image = null!;

    private FigureVisual? _lion;

    /// <summary>The buttons between which the picture flies; without one it comes from below.</summary>
    protected Node? From { private get; set; }
    protected Node? To { private get; set; }

    /// <summary>The picture before and after it has changed.</summary>
    protected abstract (string Before, string After) Pictures { get; }

    /// <summary>What the lion says before the picture flies on, and what when it has arrived.</summary>
    protected abstract TEXTINFO_TYPE[] Words { get; }

    /// <summary>The picture has come to the middle: from now on the player knows.</summary>
    protected abstract void Tell();

    protected override void Init()
    {
        base.Init();
        _lion = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "shizi_jiaocheng", tiger)?.Get<FigureVisual>();
    }

    protected override void Fill()
    {
        hint.Active = false;
        m_image.Node.Position = PlaceOf(From);
        m_image.Frame = RTexture.LoadSprite(Pictures.Before);
    }

    protected override void OnShow()
    {
        base.OnShow();
        StartRoutine(Play());
    }

    private IEnumerator Play()
    {
        Tween.MoveLocal(m_image.Node, Vector3.Zero, FlightTime, Ease.InQuad);
        yield return Wait.Seconds(FlightTime);
        m_image.Frame = RTexture.LoadSprite(Pictures.After);
        Tell();
        foreach (TEXTINFO_TYPE words in Words)
        {
            text.Text = TDictionary.SGetString(words);
            hint.Active = true;
            _lion?.Play(Talks);
            _lion?.Queue(TalksOn, true);
            // Each for itself: whoever has read the first sentence still reads the next.
            yield return Hurry.Through(Node, StartRoutine(Read()));
        }
        hint.Active = false;
        Tween.Move(m_image.Node, PlaceOf(To), FlightTime, Ease.InQuad);
        yield return Wait.Seconds(FlightTime);
        ToBack();

        static IEnumerator Read()
        {
            yield return Wait.Seconds(ReadingTime);
        }
    }

    private Vector3 PlaceOf(Node? button) =>
        button.Exists() ? button.Position : Node.ToWorld(new(0, -Global.screenSize.Y / 2, 0));
}
