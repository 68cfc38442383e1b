namespace ClientCore;

/// <summary>Makes a page of each visible child of a scroll view's content. A drag ends at the nearest.</summary>
public sealed class ScrollPage : Component, IUpdate, IDrag
{
    /// <summary>Called with the number of pages and the index of the new one.</summary>
    public Action<int, int>? OnPageChanged;

    /// <summary>The share of the way that a page moves in a second.</summary>
    [Layout] public float smooting = 4;

    /// <summary>Seconds until the pages are counted for the first time: a list may fill them until then.</summary>
    [Layout] public float delay = 0.1f;

    private ScrollView? _rect;
    private int _pages;
    private int _currentPageIndex = -1;
    private bool _isDrag;
    private double _startime;

    public void OnDragBegin(Touch touch) => _isDrag = true;

    public void OnDrag(Touch touch) { }

    public void OnDragEnd(Touch touch)
    {
        _isDrag = false;
        Snap();
    }

    public void Update()
    {
        if (_rect is null || Clock.Time - _startime < delay) return;
        UpdatePages();
        if (_isDrag || _pages < 2) return;
        float from = _rect.Position.X, to = (float)_currentPageIndex / (_pages - 1);
        _rect.Position = new(float.Lerp(from, to, Math.Min(1, Clock.Delta * smooting)), 0);
    }

    /// <summary>Counts the pages; when their number has changed, the nearest is the current one, and is told.</summary>
    public void UpdatePages()
    {
        int count = _rect?.Content?.Node.Children.Count(static child => child.Active) ?? 0;
        if (count == _pages) return;
        (_pages, _currentPageIndex) = (count, -1);
        Snap();
    }

    protected override void Start()
    {
        _rect = Node.Get<ScrollView>();
        _startime = Clock.Time;
    }

    private void Snap()
    {
        if (_rect is null || _pages == 0) return;
        // Halfway between two pages, the first wins.
        int nearest = Math.Clamp((int)MathF.Ceiling(_rect.Position.X * (_pages - 1) - 0.5f), 0, _pages - 1);
        if (nearest == _currentPageIndex) return;
        _currentPageIndex = nearest;
        OnPageChanged?.Invoke(_pages, nearest);
    }
}
