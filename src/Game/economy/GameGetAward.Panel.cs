namespace ClientCore;

// The panel for what comes from nowhere in sight, and what lies behind it.
public sealed partial class GameGetAward
{
    private const int MostInPanel = 5;
    private const float FadeTime = 0.25f;

    /// <summary>The panel in whose middle the icons stand, and what is left out when they need more room.</summary>
    [Layout] public Node m_BoxAwardPanel = null!;
    [Layout] public Node m_BoxDecoration = null!;

    /// <summary>Light behind the panel; both go when the last icon has taken off.</summary>
    [Layout] public Node m_ObjNeedHide = null!;

    /// <summary>Darkens a window behind the panel.</summary>
    [Layout] public Node m_Shade = null!;

    /// <summary>Catches every touch while the panel is open.</summary>
    [Layout] public Picture m_RaycastImage = null!;

    private void openPanel(int groups)
    {
        // A new friend, or the chest from which all this comes, stays in sight.
        m_BoxAwardPanel.Active = m_ObjNeedHide.Active = !UIManager.Singleton.GetWindowActive(UIWindowType.UI_OBTAIN_ANIM);
        // Its burst begins anew, also where the panel before is still leaving.
        m_BoxDecoration.Active = false;
        m_BoxDecoration.Active = groups <= MostInPanel;
        // What flew before has just sent them away.
        Tween.Cancel(m_ObjNeedHide);
        Tween.Cancel(m_BoxAwardPanel);
        m_ObjNeedHide.Alpha = m_BoxAwardPanel.Alpha = 1;
        m_RaycastImage.Enabled = true;
        AudioMain.Singleton.eventInit(Sounds.Award);
    }

    // What lies behind it is blurred, darkened, or goes on as before.
    private void prepareScreen(bool hasPanel)
    {
        // Behind another blur a window would be gone until the last icon has landed: it stays, and is darkened.
        bool isBlurred = activeInHierarchy && showBlur;
        m_Shade.Active = !isBlurred && UICameraEffect.Singleton is { IsLeaving: false };
        showBlur = m_BoxAwardPanel.Active && !m_Shade.Active;
        _isAboveWindow = m_Shade.Active && !_isUnpacked && (!hasPanel || m_BoxAwardPanel.Active);
        // What takes off is there at once, and so are counters: those of the map below them have begun to roll.
        showTweeners[0].Duration = hasPanel ? FadeTime : 0;
        // Where nothing covers the screen the player is busy with the next thing: no tap of his is lost as this comes and goes.
        playTweenStopEvent = m_RaycastImage.Enabled;
    }
}
