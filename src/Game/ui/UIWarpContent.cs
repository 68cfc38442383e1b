namespace ClientCore;

/// <summary>
/// A grid of any length in a scroll view. Only the lines in view have items; an item that leaves the view is filled anew
/// for a line that enters it.
/// </summary>
public sealed partial class UIWarpContent : PageMover
{
    public enum Arrangement { Horizontal, Vertical }
    public enum Direction { Up, Down }

    /// <summary>Fills an item; it may have shown another row before.</summary>
    public OnInitializeItem? onInitializeItem;

    /// <summary>Called when a page has arrived.</summary>
    public Action? onMoveEndCallback;

    [Layout] public Arrangement arrangement;

    /// <summary>Where the next line of a vertical list stands.</summary>
    [Layout] public Direction direction = Direction.Down;

    /// <summary>A drag ends with one page in view, at most one further than before.</summary>
    [Layout] public bool displayByPage;

    [Layout] public int maxPerLine = 1;
    [Layout] public float cellWidth = 200;
    [Layout] public float cellHeight = 200;
    [Layout] public float cellWidthSpace;
    [Layout] public float cellHeightSpace;

    /// <summary>How many lines have items: those in view and one more.</summary>
    [Layout] public int viewCount = 5;

    [Layout] public ScrollView? scrollRect;
    [Layout] public Rect? content;
    [Layout] public Node? goItemPrefab;

    private readonly List<Node> _listItem = [];
    private readonly Queue<Node> _unused = [];
    private int _dataCount;
    private int _curScrollPerLineIndex = -1;

    protected override ScrollView? View => scrollRect;
    protected override bool IsVertical => arrangement == Arrangement.Vertical;
    protected override bool IsPaged => displayByPage;

    /// <summary>The items in use; each is named by the index of its row.</summary>
    public List<Node> GetItemList() => _listItem;

    /// <summary>Builds the list for so many rows. It stays scrolled as far as it was.</summary>
    public void Init(int dataCount)
    {
        SetPages(dataCount);
        if (scrollRect is null || content is null || goItemPrefab is null)
        {
            ToolsFunctions.LogError($"Error! <{Node.Name}> ScrollRect or Content or GoItemPrefab is null");
            return;
        }
        if (dataCount < 0) return;
        SetDataCount(dataCount);
        scrollRect.Changed = _ => Follow();
        foreach (Node item in _listItem.Concat(_unused)) item.Destroy();
        _listItem.Clear();
        _unused.Clear();
        LayOut(FirstLine);
    }

    /// <summary>Shows so many rows, each by a component of its item. Where their number has not changed the items stay.</summary>
    public void Fill<TItem>(int count, Action<TItem, int> fill) where TItem : Component
    {
        onInitializeItem = (item, row) => { if (item.Get<TItem>() is { } part) fill(part, row); };
        if (count != _dataCount || _listItem.Count == 0) Init(count);
        else foreach (Node item in _listItem) onInitializeItem(item, StringUtils.StringToInt(item.Name));
    }

    /// <summary>Scrolls until a row stands at the start of the view, or as near to it as the list reaches.</summary>
    public void SetCurPositionByIndex(float index)
    {
        if (content is null) return;
        scrollRect?.Stop();
        Stay();
        Scrolled = index / maxPerLine * Step;
        m_CurPage = (int)index + 1;
        Follow();
    }

    public override void Update()
    {
        if (displayByPage) base.Update();
    }

    protected override void OnMoveEnd()
    {
        if (!IsVertical) onMoveEndCallback?.Invoke();
    }

    // A third of a page beyond the current one is enough to turn it.
    protected override int PageAfterDrag()
    {
        float pages = m_DeltaSize == 0 ? 0 : Value / m_DeltaSize;
        if (m_CurPage < m_DataCount && pages >= m_CurPage - 2f / 3) return m_CurPage + 1;
        return m_CurPage > 1 && pages <= m_CurPage - 4f / 3 ? m_CurPage - 1 : m_CurPage;
    }
}
