/*
 * Tests scrolling lists that reuse their rows, views that turn page by page, and the marks that
 * count pages. The constructor builds a frame of 400 by 600 with a ScrollView and a UIWarpContent
 * on it, but fills nothing: a test sets the arrangement it needs first and then calls Init.
 * Whenever the list fills a row, the callback notes its index in _rows, and Seen reads from there
 * which rows are present. Vertical positions run from 1 at the top to 0 at the end, horizontal
 * ones from 0 at the first page to 1 at the last.
 */
using System.Numerics;

namespace GameTests;

public class ScrollTests : WindowStage
{
    private readonly ScrollView _view;
    private readonly UIWarpContent _list;
    /// <summary>
    /// The index each node was last filled with. Nodes that are out of use keep their old entry, so
    /// a reader has to look at the list's items or at Active.
    /// </summary>
    private readonly Dictionary<Node, int> _rows = [];
    private int _filled, _clicked;

    public ScrollTests()
    {
        var frame = new Node("List", WindowRoot.current!.Node);
        frame.AddRect().Size = new(400, 600);
        var content = new Node("content", frame);
        content.AddRect().Size = new(400, 600);
        (content.Rect!.AnchorMin, content.Rect.AnchorMax, content.Rect.Pivot) = (new(0, 1), new(0, 1), new(0, 1));
        _view = frame.Add<ScrollView>();
        _list = frame.Add<UIWarpContent>();
        _list.goItemPrefab = Template.Make("Prefabs/UI/Row", node =>
        {
            node.AddRect().Size = new(400, 90);
            node.Rect!.Pivot = new(0, 1);
            node.Add<Picture>();
            node.Add<Button>();
            new Node("text", node).Add<Label>();
        }).Node;
        (_list.scrollRect, _list.content, _list.arrangement) = (_view, content.Rect, UIWarpContent.Arrangement.Vertical);
        (_list.cellWidth, _list.cellHeight, _list.cellHeightSpace, _list.viewCount) = (400, 90, 10, 7);
        _list.onInitializeItem = (item, index) =>
        {
            _filled++;
            _rows[item] = index;
            item.GetBelow<Label>()!.Text = $"Row {index}";
            item.Get<Button>()!.Clicked = () => _clicked = index;
        };
    }

    /// <summary>
    /// Sorted, because reused nodes need not stand in the order of their rows.
    /// </summary>
    private int[] Seen => [.. _list.GetItemList().Select(item => _rows[item]).Order()];

    [Theory]
    [InlineData(5, 0, 0)]
    [InlineData(20, 0, 1)]
    [InlineData(20, 1, 0)]
    public void A_list_sinks_into_its_end_only_while_more_is_below(int rows, int end, float alpha)
    {
        var fade = new Node("fade", _view.Node.Parent) { LocalPosition = new(0, -280, 0) };
        fade.AddRect().Size = new(400, 40);
        fade.Add<ScrollFade>();
        _list.Init(rows);
        // Zero is the lower end, where nothing more is below. Five rows never get that far: they
        // take 490 of 600 and fit as they are.
        if (end == 1) _view.Position = Vector2.Zero;
        World.Step();
        Assert.Equal(alpha, fade.Alpha, 0.01f);
    }

    [Fact]
    public void A_thousand_rows_scroll_under_a_finger_that_presses_their_buttons()
    {
        _list.Init(1000);
        Assert.Equal(Enumerable.Range(0, 7), Seen);
        Vector2 finger = Camera.Main!.ToScreen(_view.Node.Position);
        for (int flick = 0; flick < 60; flick++)
        {
            Pointer.Down(finger);
            for (int i = 0; i < 30; i++)
            {
                // Six moves of 45 each, the first of them 0, take the finger 225 up; it is lifted
                // there, and the remaining steps let the list run on.
                if (i < 6) Pointer.Move(finger + new Vector2(0, 45 * i));
                if (i == 6) Pointer.Up(finger + new Vector2(0, 225));
                World.Step();
                // The small addition keeps a quotient such as 2.9999 from being cut to 2. From
                // that line on seven rows must be present, or fewer where the list ends.
                int line = (int)(_list.content!.Offset.Y / 100 + 0.001f);
                Assert.Empty(Enumerable.Range(line, Math.Min(7, 1000 - line)).Except(Seen));
            }
        }
        Assert.True(Seen[0] > 60, $"at row {Seen[0]}");
        // A thousand rows share at most nine nodes.
        Assert.InRange(_list.content!.Node.Children.Count, 7, 9);
        // Every flick began on the rows, yet a press that becomes a drag must not click.
        Assert.Equal(0, _clicked);

        _list.SetCurPositionByIndex(500);
        Steps(1);
        Node row = _list.GetItemList().Find(item => _rows[item] == 502)!;
        // The pivot is the upper left corner, so (200, -45) is the middle of a row of 400 by 90.
        Vector2 place = Camera.Main.ToScreen(row.ToWorld(new(200, -45, 0)));
        Pointer.Down(place);
        Pointer.Up(place);
        Steps(1);
        Assert.Equal(502, _clicked);
    }

    [Fact]
    public void Rows_come_and_go_in_the_middle()
    {
        _list.Init(20);
        _list.SetCurPositionByIndex(5);
        Assert.Equal(Enumerable.Range(5, 7), Seen);
        _filled = 0;
        _list.DelItem(8);
        Assert.Equal(Enumerable.Range(5, 7), Seen);
        // Rows 5 to 7 stand before the deleted one and stay untouched; only 8 to 11 are filled
        // again.
        Assert.Equal(4, _filled);
        _list.AddItem(6);
        Assert.Equal(Enumerable.Range(5, 7), Seen);
        // Twenty rows again, and no space after the last.
        Assert.Equal(2000 - 10, _list.content!.Extent.Y);
        foreach ((Node item, int row) in _rows)
            if (item.Active) Assert.Equal(-100 * row, item.LocalPosition.Y);

        _list.SetCurPositionByIndex(19);
        Assert.Equal(19, Seen[^1]);
        // Row 19 can't stand at the top: the offset ends at 1990 - 600 = 1390, with the last row
        // at the lower edge.
        Assert.Equal(1390, _list.content.Offset.Y);
        _list.Init(3);
        Assert.Equal([0, 1, 2], Seen);
    }

    [Theory]
    [InlineData(UIWarpContent.Arrangement.Vertical, 3, 7, 110, -120)]
    [InlineData(UIWarpContent.Arrangement.Horizontal, 2, 5, 220, -60)]
    public void Rows_stand_in_their_lines(UIWarpContent.Arrangement arrangement, int perLine, int row, float x, float y)
    {
        (_list.arrangement, _list.maxPerLine) = (arrangement, perLine);
        (_list.cellWidth, _list.cellHeight, _list.cellWidthSpace, _list.cellHeightSpace) = (100, 50, 10, 10);
        _list.Init(12);
        Assert.Equal(new(x, y, 0), _list.GetItemList().Find(item => _rows[item] == row)!.LocalPosition);
    }

    /// <summary>
    /// Five pages lie 0.25 apart and the drag starts from page 2, at 0.25. Let go at 0.34 it has
    /// gone 0.36 of a page and turns to 3; at 0.30 it is only 0.2 and goes back; at 0.16 it turns
    /// to 1.
    /// </summary>
    [Theory]
    [InlineData(5, 0.34f, 3)]
    [InlineData(5, 0.30f, 2)]
    [InlineData(5, 0.16f, 1)]
    [InlineData(1, 0, 1)]
    public void A_drag_turns_one_page_at_most(int pages, float released, int page)
    {
        (_list.arrangement, _list.cellWidth, _list.displayByPage) = (UIWarpContent.Arrangement.Horizontal, 400, true);
        (_view.Horizontal, _view.Vertical) = (true, false);
        int arrived = 0;
        _list.onMoveEndCallback = () => arrived++;
        _list.Init(pages);
        _list.SetCurPositionByIndex(1);
        if (pages == 1) _list.OnButtonClick(1);
        _view.Position = new(released, 0);
        // A single page leaves no way to scroll, so the content itself is pushed aside and has to
        // return to 0.
        if (pages == 1) _list.content!.Offset = new(-70, 0);
        _list.OnDragBegin();
        _list.OnDragEnd();
        Steps(60);
        Assert.Equal((page, 1), (_list.getCurPage(), arrived));
        Assert.Equal(pages == 1 ? 0 : (page - 1) * 0.25f, _view.Position.X, 0.001f);
    }

    [Fact]
    public void A_page_that_is_shown_at_once_stays_although_another_was_on_its_way()
    {
        (_list.arrangement, _list.cellWidth, _list.displayByPage) = (UIWarpContent.Arrangement.Horizontal, 400, true);
        (_view.Horizontal, _view.Vertical) = (true, false);
        _list.Init(5);
        _list.OnButtonClick(4);
        Steps(3);
        // Index 1 is page 2, since indices start at 0 and pages at 1. Its place, 0.25, must hold
        // against the movement to page 4 that is still under way.
        _list.SetCurPositionByIndex(1);
        Steps(60);
        Assert.Equal((2, 0.25f), (_list.getCurPage(), _view.Position.X));
    }

    [Theory]
    [InlineData(3, 3, 1)]
    [InlineData(1, 1, 0)]
    public void A_page_on_its_way_arrives_though_others_go_meanwhile(int pages, int page, float place)
    {
        (_list.arrangement, _list.cellWidth, _list.displayByPage) = (UIWarpContent.Arrangement.Horizontal, 400, true);
        (_view.Horizontal, _view.Vertical) = (true, false);
        _list.Init(5);
        _list.OnButtonClick(3);
        Steps(3);
        // The journey to page 3 outlives the new count: of three pages it is the last, at 1, and
        // with one page left it ends at page 1.
        _list.Init(pages);
        Steps(60);
        Assert.Equal((page, place), (_list.getCurPage(), _view.Position.X));
    }

    [Fact]
    public void Pages_made_at_once_can_be_added_and_taken_away_at_the_end()
    {
        UIScrollSlider slider = _view.Node.Add<UIScrollSlider>();
        (slider.m_ScrollRect, slider.content, slider.goItemPrefab) = (_view, _view.Content!.Node, _list.goItemPrefab);
        slider.onInitializeItem = (item, index) => item.Name = $"{index}";
        string Pages() => string.Join(' ', _view.Content!.Node.Children.Select(page => page.Name));
        slider.Init(1);
        slider._AddContent();
        slider._AddContent();
        Assert.Equal("0 1 2", Pages());
        // Three pages of 400. The view shows one of them, which leaves 800 to scroll, so page 2
        // stands at 400 / 800 = 0.5.
        _view.Content!.Size = new(1200, 600);
        (_view.Horizontal, _view.Vertical) = (true, false);
        slider.OnButtonClick(2);
        Steps(60);
        Assert.Equal(0.5f, _view.Position.X, 0.01f);
        for (int i = 0; i < 2; i++) slider._DeleteContent();
        Assert.Equal("0", Pages());
        // One page is left for two deletions. The second finds none and must not push the count
        // below zero, or the page added next would not be "0".
        for (int i = 0; i < 2; i++) slider._DeleteContent();
        slider._AddContent();
        Assert.Equal("0", Pages());
    }

    [Fact]
    public void Pages_are_counted_and_marked()
    {
        _view.Content!.Size = new(1200, 600);
        for (int i = 0; i < 3; i++) new Node($"page {i}", _view.Content.Node);
        (_view.Horizontal, _view.Vertical) = (true, false);
        ScrollPage pages = _view.Node.Add<ScrollPage>();
        var marks = new Node("marks", _view.Node.Parent).Add<ToggleGroup>();
        Node row = Template.Make("marks", node =>
        {
            var mark = node.Add<ScrollPageMark>();
            (mark.scrollPage, mark.toggleGroup) = (pages, marks);
            mark.togglePrefab = Template.Make("Prefabs/UI/Dot", dot => dot.Add<Toggle>()).Node;
        }).Instantiate(_view.Node.Parent);
        Steps(10);
        Assert.Equal(3, marks.Node.Children.Count);
        Assert.Same(marks.Node.Children[0], marks.Chosen!.Node);

        // Three pages stand at 0, 0.5 and 1, so 0.6 settles on the second.
        _view.Position = new(0.6f, 0);
        pages.OnDragEnd(null!);
        Steps(120);
        Assert.Equal(0.5f, _view.Position.X, 0.01f);
        Assert.Same(marks.Node.Children[1], marks.Chosen!.Node);
        // Marks follow the active pages only, so hiding one takes its mark away.
        _view.Content.Node.Children[2].Active = false;
        Steps(2);
        Assert.Equal(2, marks.Node.Children.Count);
    }
}
