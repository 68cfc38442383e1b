namespace ClientCore;

/// <summary>
/// A scroll view with pages, numbered from 1. After a drag, a turn of the wheel, or when a page is asked for, it moves
/// until that page fills the view.
/// </summary>
public abstract class PageMover : Component, IUpdate
{
    private const float SmoothTime = 0.1f, Near = 0.01f;

    private float _targetValue, _moveSpeed, _turned;
    private bool _isMoving;

    protected int m_DataCount { get; private set; } = 1;
    protected int m_CurPage { get; set; } = 1;

    /// <summary>How far two pages lie apart on a way from 0 to 1; a single page stays where it is.</summary>
    protected float m_DeltaSize { get; private set; }

    protected abstract ScrollView? View { get; }
    protected virtual bool IsVertical => false;

    /// <summary>Whether it rests only where a page fills the view.</summary>
    protected virtual bool IsPaged => true;

    /// <summary>How far the view has been moved along its pages, 0 to 1.</summary>
    protected float Value
    {
        get => View is not { } view ? 0 : IsVertical ? view.Position.Y : view.Position.X;
        private set { if (View is { } view) view.Position = IsVertical ? new(0, value) : new(value, 0); }
    }

    public int getCurPage() => m_CurPage;

    public void OnButtonClick(int page) => MoveTo(page);

    public void OnTurnToNextPage()
    {
        if (m_CurPage < m_DataCount) MoveTo(m_CurPage + 1);
    }

    public void OnTurnToLastPage()
    {
        if (m_CurPage >= 2) MoveTo(m_CurPage - 1);
    }

    public void OnDragBegin() => Stay();

    public void OnDragEnd() => MoveTo(PageAfterDrag());

    public virtual void Update()
    {
        if (!_isMoving) return;
        float value = Value;
        // A single page that was pulled aside springs back by itself.
        _isMoving = m_DeltaSize > 0 && MathF.Abs(value - _targetValue) > Near;
        Value = _isMoving ? Smoothing.Damp(value, _targetValue, ref _moveSpeed, SmoothTime, Clock.RealDelta) : _targetValue;
        if (!_isMoving) OnMoveEnd();
    }

    /// <summary>The page at which the view stops when a finger lets it go where it is now.</summary>
    protected abstract int PageAfterDrag();

    protected virtual void OnMoveEnd() { }

    /// <summary>It goes no further: somebody else says where it is.</summary>
    protected void Stay() => _isMoving = false;

    protected void SetPages(int count)
    {
        m_DataCount = count;
        m_CurPage = Math.Clamp(m_CurPage, 1, Math.Max(1, count));
        m_DeltaSize = count > 1 ? 1f / (count - 1) : 0;
        // A page on its way has another place among more or fewer.
        (_isMoving, _targetValue) = (_isMoving && count > 1, (m_CurPage - 1) * m_DeltaSize);
        if (View is { } view) view.Wheel = IsPaged ? OnWheel : null;
    }

    /// <summary>A notch turns one page. What a touchpad sends in small parts adds up to one, and ends while the page moves.</summary>
    private void OnWheel(float steps)
    {
        _turned = _isMoving ? 0 : _turned + steps;
        if (MathF.Abs(_turned) < 1) return;
        if (_turned < 0) OnTurnToNextPage();
        else OnTurnToLastPage();
        _turned = 0;
    }

    private void MoveTo(int page)
    {
        m_CurPage = page;
        _targetValue = (page - 1) * m_DeltaSize;
        (_isMoving, _moveSpeed) = (true, 0);
    }
}
