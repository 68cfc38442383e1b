using System.Collections;

namespace ClientCore;

/// <summary>
/// The way through the first week: a chest for each day, a flag where one was opened, and the lion beside that of today.
/// </summary>
public sealed class GameGuideBoxes : Component
{
    private const float FlagTime = 0.8f;
    private const string Cheers = "shizi_kaixin", Walks = "shizi_zoulu";

    // How far the way is lit on each day, and where the lion stands, looking to the left from some places.
    private static readonly int[] LitDots = [0, 2, 5, 6, 9, 11, 13];
    private static readonly (Vector2 Place, bool IsTurned)[] Lion =
        [(new(-144, -189), false), (new(67, -166), false), (new(190, -158), true), (new(85, -21), false), (new(246, 128), true),
            (new(91, 69), true), (new(-75, 58), true)];

    [Layout] public Button[] m_boxes = [];
    [Layout] public Picture[] m_proImg = [];
    [Layout] public FigureVisual m_LevelTip = null!;

    /// <summary>The friend of the last day: light beside it while it waits, then a large flag.</summary>
    [Layout] public Node m_PetEff = null!, m_flag7Tip = null!, m_flag7shadow = null!;

    private readonly Dictionary<int, Node?> _effs = [];

    /// <summary>The chest of a day was tapped.</summary>
    public Action<int> Clicked { get; set; } = _ => { };

    private int Last => m_boxes.Length - 1;

    public void Show()
    {
        for (int day = 0; day < m_boxes.Length; day++) showBox(day);
        int today = Math.Min(GuideWeek.Today, Last);
        for (int i = 0; i < m_proImg.Length; i++)
            m_proImg[i].Frame = RTexture.LoadSprite(i < LitDots[today] ? "7task_tip_dot_y" : "dot_setting_0");
        (Vector2 place, bool isTurned) = Lion[today];
        m_LevelTip.Node.LocalPosition = new(place, 0);
        m_LevelTip.Node.Angles = new(0, isTurned ? 180 : 0, 0);
        m_LevelTip.Play(Walks, true);
    }

    /// <summary>The lion cheers, and a flag drops into the place of a chest that was opened.</summary>
    public void Plant(int day, Action then) => Pointer.Lock(StartRoutine(plant(day, then)));

    protected override void Awake()
    {
        for (int day = 0; day < m_boxes.Length; day++)
        {
            int number = day;
            m_boxes[day].Clicked = () => Clicked(number);
        }
    }

    private IEnumerator plant(int day, Action then)
    {
        m_LevelTip.Play(Cheers);
        m_LevelTip.Queue(Walks, true);
        showBox(day);
        // It falls as large as it will stand there.
        Node planted = day == Last ? m_flag7Tip : m_boxes[day].Node;
        Node flag = RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_qirirenwu_xiaohongqi", Node)!;
        (flag.LocalPosition, flag.Scale) = (planted.LocalPosition, planted.Scale);
        planted.Active = false;
        yield return Wait.Seconds(FlagTime);
        flag.Destroy();
        showBox(day);
        then();
    }

    private void showBox(int day)
    {
        TASK_STATUS_TYPE status = GuideWeek.StatusOf(day);
        bool isReady = status == TASK_STATUS_TYPE.HAVE_GETAWARD, isTaken = status == TASK_STATUS_TYPE.FINISHED;
        Node box = m_boxes[day].Node;
        box.Active = !(isTaken && day == Last);
        sparkle(day, isReady && day != Last);
        if (day == Last)
        {
            m_PetEff.Active = !isTaken;
            m_flag7Tip.Active = m_flag7shadow.Active = isTaken;
            RTexture.SetSpriteGray(box.Get<Picture>(), !isReady);
        }
        else if (box.Get<Picture>() is { } picture && (isReady || isTaken))
        {
            picture.Frame = isTaken ? RTexture.LoadSprite("7task_tip_flag")
                : ChestPicture.Of($"item_bx_0{colourOf(day)}", isReady, isEmpty: false);
            picture.SetNativeSize();
        }
    }

    private void sparkle(int day, bool on)
    {
        if (on && !_effs.ContainsKey(day))
        {
            _effs[day] = RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_kaibaoxiang", Node);
            if (_effs[day] is { } made) made.LocalPosition = m_boxes[day].Node.LocalPosition;
        }
        if (_effs.GetValueOrDefault(day) is { } effect) effect.Active = on;
    }

    private static int colourOf(int day) => day < 4 ? 1 + day / 2 : day - 1;
}
