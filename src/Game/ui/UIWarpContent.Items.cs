/*
 * Turns row indexes into positions and gives items only to the rows of viewCount lines, counted
 * from the first line in view. Init sizes the content and hooks Follow to scrolling, so it has to
 * run before rows are inserted or taken out. Follow, AddItem and DelItem all end in LayOut, which
 * parks items whose row has left that range and lets CreateItem reuse them for rows without one.
 * The name of an item holds its row index and is the only link between the two.
 */
namespace ClientCore;

// Where the rows stand, and which of them have items.
public sealed partial class UIWarpContent
{
    private const int Parked = -1;

    /// <summary>
    /// Rounds up, so that a partly filled line counts: 7 rows at 3 per line give (7 + 2) / 3 = 3.
    /// </summary>
    private int Lines => (_dataCount + maxPerLine - 1) / maxPerLine;

    /// <summary>From one line to the next.</summary>
    private float Step => IsVertical ? cellHeight + cellHeightSpace : cellWidth + cellWidthSpace;

    /// <summary>How far the list is scrolled from its start, never beyond its ends.</summary>
    private float Scrolled
    {
        get => Math.Clamp(IsVertical ? content!.Offset.Y * Sign : -content!.Offset.X, 0, LongestWay);
        set
        {
            value = Math.Clamp(value, 0, LongestWay);
            content!.Offset = IsVertical ? content.Offset with { Y = value * Sign } : content.Offset with { X = -value };
        }
    }

    private float LongestWay
    {
        get
        {
            Vector2 hidden = content!.Extent - (scrollRect?.Rect.Extent ?? default);
            return Math.Max(0, IsVertical ? hidden.Y : hidden.X);
        }
    }

    private int Sign => direction == Direction.Up ? -1 : 1;

    /// <summary>
    /// The small addition keeps float error from truncating a position of exactly line * Step to
    /// the line before.
    /// </summary>
    private int FirstLine => (int)(Scrolled / Step + 0.001f);

    /// <summary>Inserts a row; the items behind it move on.</summary>
    public void AddItem(int dataIndex)
    {
        if (dataIndex < 0 || dataIndex > _dataCount) return;
        SetDataCount(_dataCount + 1);
        // With rows 0 to 4 shown, an insert at 2 turns items 2, 3, 4 into 3, 4, 5; LayOut then
        // fills the free 2.
        Shift(dataIndex, 1);
        LayOut(FirstLine);
    }

    /// <summary>Takes a row out; the items behind it move up.</summary>
    public void DelItem(int dataIndex)
    {
        if (dataIndex < 0 || dataIndex >= _dataCount) return;
        SetDataCount(_dataCount - 1);
        // Parked before the shift, which would otherwise move it too, onto the index of the row
        // before.
        if (_listItem.Find(item => IndexOf(item) == dataIndex) is { } gone) Park(gone);
        Shift(dataIndex, -1);
        LayOut(FirstLine);
    }

    internal static Node? AddChild(Node? goPrefab, Node? parent)
    {
        if (goPrefab is not null && parent is not null) return RPrefab.Instantiate(goPrefab, parent);
        ToolsFunctions.LogError("UIWarpContent addChild(goPrefab = null  || parent = null)");
        return null;
    }

    private void SetDataCount(int count)
    {
        _dataCount = count;
        // No gap follows the last line: 3 lines of 200 with gaps of 10 make 620.
        float length = Math.Max(0, Lines * Step - (IsVertical ? cellHeightSpace : cellWidthSpace));
        content!.Size = IsVertical ? content.Size with { Y = length } : content.Size with { X = length };
    }

    private void Follow()
    {
        if (FirstLine != _curScrollPerLineIndex) LayOut(FirstLine);
    }

    private void LayOut(int line)
    {
        _curScrollPerLineIndex = line;
        int first = line * maxPerLine, end = Math.Min(_dataCount, (line + viewCount) * maxPerLine);
        // Runs backwards because Park removes from the list, and comes first so that the loop
        // below finds parked items to reuse.
        for (int i = _listItem.Count - 1; i >= 0; i--)
            if (IndexOf(_listItem[i]) is var index && (index < first || index >= end)) Park(_listItem[i]);
        for (int i = first; i < end; i++)
            if (!_listItem.Exists(item => IndexOf(item) == i)) CreateItem(i);
    }

    private void CreateItem(int index)
    {
        if (!_unused.TryDequeue(out Node? item))
        {
            item = AddChild(goItemPrefab, content?.Node);
            item?.SetFirst();
        }
        if (item is null) return;
        _listItem.Add(item);
        item.Active = true;
        Put(item, index);
    }

    private void Park(Node item)
    {
        _listItem.Remove(item);
        _unused.Enqueue(item);
        item.Name = $"{Parked}";
        item.Active = false;
    }

    private void Shift(int from, int by)
    {
        foreach (Node item in _listItem)
            if (IndexOf(item) is var index && index >= from) Put(item, index + by);
    }

    private void Put(Node item, int index)
    {
        item.Name = $"{index}";
        item.LocalPosition = PositionOf(index);
        onInitializeItem?.Invoke(item, index);
    }

    private Vector3 PositionOf(int index)
    {
        int line = index / maxPerLine, place = index % maxPerLine;
        float width = cellWidth + cellWidthSpace, height = cellHeight + cellHeightSpace;
        return IsVertical ? new(width * place, -Sign * height * line, 0) : new(width * line, -height * place, 0);
    }

    private static int IndexOf(Node item) => StringUtils.StringToInt(item.Name);
}
