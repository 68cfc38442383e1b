namespace ClientCore;

/// <summary>The button of a level: its parts, and what the map hangs on it for a while.</summary>
public sealed partial class LevelBtnEffectCtrl : Component
{
    /// <summary>The kind with the large button.</summary>
    public const int Big = (int)LEVEL_BTN_IMAGE.levelselect_tip_level_05;

    private const string NotReached = "levelselect_tip_level_00", BigNotReached = "levelselect_tip_level_05_0";

    /// <summary>Flashes when the level opens.</summary>
    public Node? m_Effect1;

    /// <summary>The glow round the level that comes next.</summary>
    public Node? m_Effect2;

    /// <summary>Sparkles, one child for each star that is won.</summary>
    public Node? m_Effect3;

    public Node? m_LockAnimation;

    [Layout] public Node m_LockAnimParent = null!;
    [Layout] public Node m_StarParent = null!;
    [Layout] public Node[] m_StarImage = [];
    [Layout] public Picture m_BtnImage = null!;
    [Layout] public Button m_Button = null!;
    [Layout] public Label m_LevelName = null!;
    [Layout] public PressScale m_ButtonScale = null!;

    public bool IsBig => Node.Name == nameof(MAP_PREFAB_POOL_TYPE.MapLevelButton1);

    /// <summary>Shows the face of a kind of level, or that it has not been reached.</summary>
    public void ShowFace(int type, bool isReached)
    {
        string name = isReached ? ((LEVEL_BTN_IMAGE)type).ToString() : type == Big ? BigNotReached : NotReached;
        m_BtnImage.Frame = RTexture.LoadSprite(name);
        m_LevelName.Outline = LineOf(isReached ? type : 0);
    }

    public void ShowStars(int count)
    {
        for (int star = 0; star < m_StarImage.Length; star++)
            (m_StarImage[star].Active, m_StarImage[star].Scale) = (star < count, Vector3.One);
    }

    // The dark tone of the face.
    private static Color LineOf(int type) => type switch
    {
        1 => Edge.Orange,
        2 => Edge.Blue,
        4 => Edge.Pink,
        5 => Edge.Green,
        6 => Edge.Teal,
        7 => Edge.Purple,
        9 => Edge.Honey,
        _ => Edge.Sand,
    };
}
