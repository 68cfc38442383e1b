/*
 * Folds the drawer out and in, with M_AddtionStatus going from close through moving to open and
 * back. A tap starts unfold or fold as the one routine kept in _drawer; unfold also waits and then
 * folds by itself. Both end in closeDrawer, which is also called directly where the drawer must
 * vanish without a tween.
 */
using System.Collections;

namespace ClientCore;

// The drawer behind the plus: what is not needed every day.
public sealed partial class GameMainTop
{
    public enum ADDITION_STATUS { open, close, moving }

    private const float OpenTime = 0.4f, CloseTime = 0.2f, StayTime = 5, RowHeight = 100;

    [Layout] public Rect m_BgAddition = null!;
    [Layout] public Node m_BtnParent = null!;
    [Layout] public Node m_BtnAddition = null!;

    /// <summary>What waits in the drawer shows on its button; the icon round it turns.</summary>
    [Layout] public Node m_BtnAdditonDot = null!;

    private Routine? _drawer;

    public ADDITION_STATUS M_AddtionStatus { get; private set; } = ADDITION_STATUS.close;

    /// <summary>A lesson that points into the drawer keeps it open.</summary>
    public bool TutorialFlag { private get; set; } = true;

    private Node Plus => m_BtnAdditonDot.Parent!;

    public void onBtnAdditionClick()
    {
        if (M_AddtionStatus == ADDITION_STATUS.moving) return;
        // An open drawer still has unfold waiting to close it; stopped here, it cannot fold a
        // second time.
        _drawer?.Stop();
        _drawer = StartRoutine(M_AddtionStatus == ADDITION_STATUS.close ? unfold() : fold());
    }

    private IEnumerator unfold()
    {
        M_AddtionStatus = ADDITION_STATUS.moving;
        m_BtnAdditonDot.Active = false;
        AudioMain.Singleton.eventInit(Sounds.SwitchOn);
        Tween.Scale(m_BgAddition.Node, Vector3.One, OpenTime, Ease.OutQuad);
        Tween.Turn(Plus, 45, CloseTime, Ease.OutQuad);
        // From the corner of the plus outwards.
        PopIn.Show(m_BtnParent.Children.Where(button => button.Active).Reverse(), delay: 0.1f);
        yield return Wait.Seconds(OpenTime);
        M_AddtionStatus = ADDITION_STATUS.open;
        yield return Wait.Seconds(StayTime);
        // True lets the drawer go, false holds it: left alone, it starts to fold 5.4 s after the
        // tap, or later, once the flag is true.
        yield return Wait.Until(() => TutorialFlag);
        yield return fold();
    }

    private IEnumerator fold()
    {
        M_AddtionStatus = ADDITION_STATUS.moving;
        AudioMain.Singleton.eventInit(Sounds.SwitchOff);
        Tween.Scale(m_BgAddition.Node, new(0, 0, 1), CloseTime, Ease.InQuad);
        Tween.Turn(Plus, 0, CloseTime, Ease.OutQuad);
        yield return Wait.Seconds(CloseTime);
        closeDrawer();
    }

    // At once: another window comes, or the map goes.
    private void closeDrawer()
    {
        // fold comes here from inside this very routine, so the call has to stay its last step.
        _drawer?.Stop();
        _drawer = null;
        M_AddtionStatus = ADDITION_STATUS.close;
        // With the node gone only the state is reset; the parts below are not touched.
        if (!Node.Alive) return;
        // A tween still running would overwrite the values set below.
        Tween.Cancel(m_BgAddition.Node);
        Tween.Cancel(Plus);
        m_BgAddition.Node.Scale = new(0, 0, 1);
        Plus.Angle = 0;
        m_BtnAdditonDot.Active = true;
    }

    private void fitDrawer()
    {
        int buttons = m_BtnParent.Children.Count(button => button.Active);
        m_BtnAddition.Active = buttons > 0;
        // Two buttons to a row, rounded up, plus one row more: 3 buttons give (4 / 2 + 1) * 100 =
        // 300, 5 give 400.
        m_BgAddition.Size = m_BgAddition.Size with { Y = ((buttons + 1) / 2 + 1) * RowHeight };
    }
}
