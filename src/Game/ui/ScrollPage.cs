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

    private ScrollView? rect;
    private int pages;
    private int currentPageIndex = -1;
    private bool isDrag;
    private double startime;

    public void OnDragBegin(Touch touch) => isDrag = true;

    public void OnDrag(Touch touch) { }

    public void OnDragEnd(Touch touch)
    {
        isDrag = false;
        Snap();
    }

    public void Update()
    {
        if (rect is null || Clock.Time - startime < delay) return;
        UpdatePages();
        if (isDrag || pages < 2) return;
        float from = rect.Position.X, to = (float)currentPageIndex / (pages - 1);
        rect.Position = new(float.Lerp(from, to, Math.Min(1, Clock.Delta * smooting)), 0);
    }

    /// <summary>Counts the pages; when their number has changed, the nearest is the current one, and is told.</summary>
    public void UpdatePages()
    {
        int count = rect?.Content?.Node.Children.Count(static child => child.Active) ?? 0;
        if (count == pages) return;
        (pages, currentPageIndex) = (count, -1);
        Snap();
    }

    protected override void Start()
    {
        rect = Node.Get<ScrollView>();
        startime = Clock.Time;
    }

    private void Snap()
    {
        if (rect is null || pages == 0) return;
        // Halfway between two pages, the first wins.
        int nearest = Math.Clamp((int)MathF.Ceiling(rect.Position.X * (pages - 1) - 0.5f), 0, pages - 1);
        if (nearest == currentPageIndex) return;
        currentPageIndex = nearest;
        OnPageChanged?.Invoke(pages, nearest);
    }
}
