namespace ClientCore;

/// <summary>Lies over the pet on the album's stage: a swipe shows the next one, a tap makes this one happy.</summary>
public sealed class GameManualScroll : Component, IDrag, IClick
{
    private const float Distance = 50;

    [Layout] public GameManual m_Manual = null!;

    public void OnClick(Touch touch) => m_Manual.onAnimClick();

    public void OnDrag(Touch touch) { }

    public void OnDragEnd(Touch touch)
    {
        float way = touch.Screen.X - touch.From.X;
        if (way > Distance) m_Manual.scrollToPreAnim();
        else if (way < -Distance) m_Manual.scrollToNextAnim();
    }
}

/// <summary>Stands on the album's switch, whose clip calls it and needs nothing.</summary>
public sealed class GameManualBtnSwitchUselessScript : Component
{
    public void playAnim() { }
}
