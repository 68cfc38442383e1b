namespace ClientCore;

// A tap makes the pet happy and shows what can be done with it; a long press lifts it up, and whoever pulls at it need not wait.
public sealed partial class HomelandAnimCtrl
{
    private const float BarAfter = 0.5f, LiftAfter = 1, BarWidth = 130;

    /// <summary>So far a finger goes that means to take the pet along, in design units.</summary>
    private const float Pull = 30;

    /// <summary>The bar that fills during a long press; it stands on its frame.</summary>
    [Layout] public Picture m_ProcessMask = null!;

    private Touch? _press;
    private double _pressTime;
    private Vector3 _grip;

    /// <summary>Off while a lesson wants something else touched.</summary>
    public bool TutorialFlag { get; set; } = true;

    private bool IsHeld => _deed == Deed.Held;

    public void OnPointerDown(Touch touch)
    {
        if (touch.Hit.IsBelow(m_Homeland.m_InfoPanel)) return;
        (_press, _pressTime, _grip) = (touch, Clock.RealTime, Node.Position - touch.World);
    }

    public void OnPointerExit(Touch touch)
    {
        if (!IsHeld) _press = null;
    }

    public void OnPointerUp(Touch touch)
    {
        bool isPress = _press != null;
        _press = null;
        if (!isPress) return;
        if (IsHeld) putDownAnim();
        // The second click of a double one is not for whoever stands there now, where a button or free grass was.
        else if (TutorialFlag && !Pointer.IsSecond && !m_Homeland.findBehind(touch.World)) tap();
    }

    /// <summary>The button that lifts the pet: it hangs there until somebody takes it along.</summary>
    public void onMoveBtnClick() => pickUpAnim();

    public void pickUpAnim()
    {
        m_Homeland.resetInfoPanel();
        m_Homeland.m_LastPickAnim?.putDownAnim();
        begin(Deed.Held);
        m_Homeland.m_LastPickAnim = this;
        m_role.SetupPose();
        Dangling.Lift(m_role, m_Homeland.Node);
        say(Line.Lifted);
    }

    /// <summary>Lets the pet go; outside of the garden it lands at the fence.</summary>
    public void putDownAnim()
    {
        Pointer.TakeTap();
        _press = null;
        land();
        say(Line.Landed);
    }

    private void tap()
    {
        if (_deed == Deed.Rest)
        {
            begin(Deed.Play);
            play(Joy, done: rest);
        }
        m_Homeland.onAnimClick(m_PetID);
    }

    private void updatePress()
    {
        float time = _press != null && !IsHeld && m_Homeland.isInSelfHome ? (float)(Clock.RealTime - _pressTime) : 0;
        Node bar = m_ProcessMask.Node.Parent!;
        if (time > BarAfter && !bar.Active) m_Homeland.resetInfoPanel();
        bar.Active = time > BarAfter;
        if (bar.Active)
            m_ProcessMask.Rect.Size = m_ProcessMask.Rect.Size with { X = BarWidth * (time - BarAfter) / (LiftAfter - BarAfter) };
        if (time > LiftAfter || (time > 0 && TutorialFlag && Vector2.Distance(_press!.Screen, _press.From) > Pull)) pickUpAnim();
        if (_press == null || !IsHeld) return;
        // A press that nobody ends is over as well: a window has opened above the garden.
        if (Pointer.On && Pointer.Fingers > 0) Node.Position = _press.World + _grip;
        else putDownAnim();
    }
}
