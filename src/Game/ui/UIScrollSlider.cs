namespace ClientCore;

/// <summary>Fills an item of a list from the row with an index.</summary>
public delegate void OnInitializeItem(Node item, int dataIndex);

/// <summary>Pages beside each other, all made at once. A drag ends at the nearest.</summary>
public sealed class UIScrollSlider : PageMover
{
    public OnInitializeItem? onInitializeItem;

    [Layout] public Node? goItemPrefab;
    [Layout] public Node? content;
    [Layout] public ScrollView? m_ScrollRect;

    protected override ScrollView? View => m_ScrollRect;

    /// <summary>Makes so many pages, beside those that are there.</summary>
    public void Init(int dataCount)
    {
        SetPages(dataCount);
        for (int i = 0; i < dataCount; i++) Create(i);
    }

    /// <summary>Makes one more page behind the last.</summary>
    public void _AddContent()
    {
        SetPages(m_DataCount + 1);
        Create(m_DataCount - 1);
    }

    /// <summary>Takes the last page away.</summary>
    public void _DeleteContent()
    {
        if (m_DataCount == 0 || content?.Children is not [.., var last]) return;
        SetPages(m_DataCount - 1);
        last.Destroy();
    }

    private void Create(int index)
    {
        if (UIWarpContent.AddChild(goItemPrefab, content) is { } item) onInitializeItem?.Invoke(item, index);
    }

    protected override int PageAfterDrag() =>
        m_DeltaSize == 0 ? 1 : Math.Clamp((int)MathF.Ceiling(Value / m_DeltaSize - 0.5f) + 1, 1, m_DataCount);
}
