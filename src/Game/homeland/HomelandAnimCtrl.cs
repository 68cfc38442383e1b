namespace ClientCore;

/// <summary>
/// A pet in a garden. It does one thing at a time, and every new one begins by ending the last: nothing that was planned
/// for the old one still happens, and what was eaten has been eaten. So it always comes back to standing in the garden.
/// </summary>
public sealed partial class HomelandAnimCtrl : Component, IUpdate, IPointerDown, IPointerUp, IPointerExit
{
    private const string Idle = BigmapRoleItem.OwnedIdle, Joy = BigmapRoleItem.OwnedJoy;

    private enum Deed { Rest, Walk, Play, Held, Beg, Eat }

    /// <summary>The garden; a layout can't know it, since pets are copies.</summary>
    [Layout] public GameHomeland m_Homeland = null!;

    /// <summary>Dust where the pet lands.</summary>
    [Layout] public FigurePicture m_SmokeAnim = null!;

    private Deed _deed;

    public int m_PetID { get; private set; }
    public FigureVisual m_role { get; private set; } = null!;
    public bool m_IsEating => _deed == Deed.Eat;

    /// <summary>Stands about, free for whatever comes.</summary>
    public bool IsResting => _deed == Deed.Rest;

    private TablePet m_Table => TableDB.Singleton.PetTable[m_PetID];
    private static UserSetting User => GameRecord.User;

    /// <summary>Hands the pet its garden and its figure; it lands in the grass.</summary>
    public void Init(GameHomeland garden, int pet, FigureVisual figure)
    {
        (m_Homeland, m_PetID, m_role) = (garden, pet, figure);
        figure.Node.SetParent(Node, keepWorld: false);
        figure.Node.Index = 1;
        (figure.Node.LocalPosition, figure.Node.Angles, figure.Node.Order) = (Vector3.Zero, Vector3.Zero, null);
        updateAnimTalk(HOME_ANIM_TALK_TYPE.NONE, HOME_TALK_HINT_TYPE.NONE);
        land();
    }

    /// <summary>Stands still, whatever it was doing.</summary>
    public void rest()
    {
        begin(Deed.Rest);
        play(Idle, true);
    }

    public void Update()
    {
        updatePress();
        updateBubble();
        updateWish();
        float size = m_Homeland.scaleAt(Node.LocalPosition.Y);
        if (m_role.Node.Scale.X != size) m_role.Node.Scale = new(size, size, 1);
    }

    private void begin(Deed next)
    {
        Deed last = _deed;
        _deed = next;
        Tween.Cancel(Node);
        if (last == Deed.Held) m_Homeland.m_LastPickAnim = null;
        if (last == Deed.Beg && m_Homeland.m_CurAnimCtrl == this) m_Homeland.m_CurAnimCtrl = null;
        if (last == Deed.Eat) endMeal();
    }

    private void play(string animation, bool loop = false, Action? done = null)
    {
        m_role.SetupPose();
        m_role.Play(animation, loop, done);
    }

    // Comes down from above, or out of a hand.
    private void land()
    {
        begin(Deed.Play);
        Node.LocalPosition = m_Homeland.inYard(Node.LocalPosition);
        m_SmokeAnim.Play(m_SmokeAnim.Node.Name);
        play("boss_zhengchang_linqilai_xialuo", done: arrive);
    }

    private void face(bool right) => m_role.Node.Angles = new(0, right ? 180 : 0, 0);
}
