using System.Numerics;
using Host;

namespace HostTests;

public class WidgetTests : StageTest
{
    private readonly Node _canvas;

    public WidgetTests()
    {
        _canvas = new Node("Canvas") { Scale = new Vector3(0.01f) };
        _canvas.AddRect().Size = Camera.Area;
        _canvas.Add<Canvas>();
    }

    private Node Box(string name, Vector2 size, Vector2 offset = default, Node? parent = null)
    {
        var node = new Node(name, parent ?? _canvas);
        node.AddRect().Size = size;
        node.Rect!.Offset = offset;
        return node;
    }

    private static Vector2 Middle(Node node) => Camera.Main!.ToScreen(node.Position);

    private static void Tap(Node node)
    {
        Pointer.Down(Middle(node));
        Pointer.Up(Middle(node));
        Steps(1);
    }

    [Fact]
    public void A_copied_text_has_the_room_of_the_original()
    {
        Node tab = Box("tab", new(94, 100)), text = Box("text", new(-14, 30), parent: tab);
        (text.Rect!.AnchorMin, text.Rect.AnchorMax) = (new(0, 0.5f), new(1, 0.5f));
        text.Add<Label>();
        Assert.Equal(new Vector2(80, 30), tab.Copy(_canvas).Find("text")!.Rect!.Extent);
    }

    [Fact]
    public void A_double_tap_never_means_what_the_first_tap_has_brought_under_the_finger()
    {
        List<string> told = [];
        Node Make(string name, Action act)
        {
            Node node = Box(name, new(100));
            node.Add<Picture>();
            node.Add<Button>().Clicked = () => { told.Add(name); act(); };
            return node;
        }
        Node buy = Make("buy", () => { }), card = Make("card", () => buy.Active = true);
        buy.SetLast();
        buy.Active = false;
        Tap(card);
        Steps(10);
        Tap(card);
        Assert.Equal(["card"], told);
        Steps(15);
        Tap(card);
        Tap(card);
        Assert.Equal(["card", "buy", "buy"], told);
    }

    [Fact]
    public void The_old_toggle_tells_that_it_is_off_before_the_new_one_tells_that_it_is_on()
    {
        List<string> told = [];
        _canvas.Add<ToggleGroup>();
        Toggle[] tabs = [.. "ab".Select(name =>
        {
            Node node = Box(name.ToString(), new(50), new(name == 'a' ? -100 : 100, 0));
            node.Add<Picture>();
            var tab = node.Add<Toggle>();
            tab.Changed = on => told.Add($"{name} {on}");
            return tab;
        })];
        tabs[0].On = true;
        tabs[0].On = true;
        Tap(tabs[1].Node);
        Tap(tabs[1].Node);
        Assert.Equal(["a True", "a False", "b True"], told);
        tabs[1].On = false;
        Assert.Equal("b False", told[^1]);
    }

    [Fact]
    public void The_letters_of_a_button_that_is_off_have_another_line_until_it_is_on_again()
    {
        Node node = Box("play", new(100));
        Label text = Box("text", new(50), parent: node).Add<Label>();
        text.Outline = Color.Black;
        var button = node.Add<Button>();
        button.OffLine = Color.White;
        button.Enabled = false;
        node.Active = false;
        node.Active = true;
        Assert.Equal(Color.White, text.Outline);
        button.Enabled = true;
        Assert.Equal(Color.Black, text.Outline);
    }

    [Fact]
    public void A_list_scrolls_by_finger_and_code_springs_back_and_reports_once_an_update()
    {
        Node view = Box("view", new(200, 100));
        Node content = Box("content", new(200, 300), parent: view);
        content.Rect!.Pivot = content.Rect.AnchorMin = content.Rect.AnchorMax = new(0.5f, 1);
        var list = view.Add<ScrollView>();
        List<float> told = [];
        list.Changed = position => told.Add(position.Y);
        Assert.Equal(1, list.Position.Y);

        list.Position = new(0, 0.25f);
        list.Position = new(0, 0.5f);
        Assert.Equal(100, content.Rect.Offset.Y, 3);
        Steps(2);
        Assert.Equal([0.5f], told);

        Vector2 start = Middle(view);
        Pointer.Down(start);
        Steps(1);
        Pointer.Move(start - new Vector2(0, 20));
        Steps(1);
        Pointer.Move(start - new Vector2(0, 70));
        Steps(1);
        Assert.Equal(50, content.Rect.Offset.Y, 3);
        Pointer.Move(start - new Vector2(0, 220));
        Steps(1);
        Assert.InRange(content.Rect.Offset.Y, -60, -10);
        Pointer.Up(start - new Vector2(0, 220));
        Steps(90);
        Assert.Equal(0, content.Rect.Offset.Y, 0.5f);
        Assert.Equal(1, list.Position.Y, 0.01f);

        Pointer.Scroll(start, -1);
        Steps(2);
        Assert.InRange(content.Rect.Offset.Y, 20, 80);
        Pointer.Scroll(start, -5);
        Steps(40);
        Assert.Equal(200, content.Rect.Offset.Y, 0.5f);
    }

    [Fact]
    public void A_finger_stops_a_gliding_list_and_presses_nothing_in_it()
    {
        Node view = Box("view", new(200, 400)), content = Box("content", new(200, 9000), parent: view);
        content.Rect!.Pivot = content.Rect.AnchorMin = content.Rect.AnchorMax = new(0.5f, 1);
        content.Add<Picture>();
        int clicks = 0;
        content.Add<Button>().Clicked = () => clicks++;
        view.Add<ScrollView>();
        Vector2 place = Middle(view);
        Pointer.Down(place - new Vector2(0, 150));
        for (int i = 1; i < 6; i++)
        {
            Pointer.Move(place - new Vector2(0, 150 - 50 * i));
            Steps(1);
        }
        Pointer.Up(place + new Vector2(0, 100));
        Steps(5);
        float gliding = content.Rect.Offset.Y;
        Steps(1);
        Assert.True(content.Rect.Offset.Y > gliding + 5);

        Pointer.Down(place);
        Steps(1);
        float held = content.Rect.Offset.Y;
        Steps(10);
        Pointer.Up(place);
        Steps(10);
        Assert.Equal((held, 0), (content.Rect.Offset.Y, clicks));
        Pointer.Down(place);
        Pointer.Up(place);
        Steps(1);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void What_is_scrolled_out_of_view_catches_no_touch()
    {
        Node view = Box("view", new(200, 100));
        Node content = Box("content", new(200, 300), parent: view);
        Node row = Box("row", new(200, 50), new(0, 100), content);
        row.Add<Picture>();
        int clicks = 0;
        row.Add<Button>().Clicked = () => clicks++;
        view.Add<ScrollView>().Movement = ScrollView.Movements.Free;
        Tap(row);
        Assert.Equal(0, clicks);
        content.Rect!.Offset = new(0, -100);
        Tap(row);
        Assert.Equal(1, clicks);
        row.Get<Button>()!.Enabled = false;
        Tap(row);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_group_places_its_visible_children_when_they_are_asked()
    {
        Node group = Box("group", new(300, 100));
        var flow = group.Add<LayoutGroup>();
        flow.Spacing = 10;
        Node[] items = [.. "cab".Select(name => Box(name.ToString(), new(50, 20), parent: group))];
        Assert.Equal([-60, 0, 60], items.Select(item => item.LocalPosition.X));
        items[1].Active = false;
        Assert.Equal([-30, 30], new[] { items[0], items[2] }.Select(item => item.LocalPosition.X));
        items[1].Active = flow.ByName = true;
        Assert.Equal([60, -60, 0], items.Select(item => MathF.Round(item.Position.X * 100)));

        (flow.Flow, flow.Hug, flow.Padding) = (LayoutGroup.Flows.Column, true, new(0, 5, 0, 5));
        Assert.Equal(3 * 20 + 2 * 10 + 10, group.Rect!.Size.Y);
        Box("d", new(50, 100), parent: group);
        Assert.Equal(200, group.Rect.Size.Y);
        Assert.Equal(200 / 2 - 5 - 10, items[1].LocalPosition.Y);

        (flow.Flow, flow.Cell, flow.Columns, flow.Align) = (LayoutGroup.Flows.Grid, new(60, 60), 2, new(0, 1));
        Assert.Equal(new Vector3(-150 + 30, 140 / 2 - 5 - 30, 0), items[1].LocalPosition);
        Assert.Equal(130 + 10, group.Rect.Size.Y);
    }

    [Fact]
    public void A_group_has_room_for_all_lines_of_a_text()
    {
        Node group = Box("group", new(300, 0));
        var flow = group.Add<LayoutGroup>();
        (flow.Flow, flow.Hug) = (LayoutGroup.Flows.Column, true);
        var label = Box("text", new(120, 0), parent: group).Add<Label>();
        label.Text = "one";
        float line = group.Rect!.Size.Y;
        Assert.True(line > 0);
        label.Text = "one\ntwo\nthree";
        Assert.Equal(3 * line, group.Rect.Size.Y, 0.01f);
    }

    [Fact]
    public void A_group_that_hugs_its_items_stands_in_another_one()
    {
        Node column = Box("column", new(300, 400));
        var outer = column.Add<LayoutGroup>();
        (outer.Flow, outer.Hug) = (LayoutGroup.Flows.Column, true);
        Node[] rows = [.. Enumerable.Range(1, 3).Select(count =>
        {
            Node row = Box("row", new(100, 0), parent: column);
            var group = row.Add<LayoutGroup>();
            (group.Flow, group.Hug) = (LayoutGroup.Flows.Column, true);
            for (int i = 0; i < count; i++) Box("item", new(50, 20), parent: row);
            return row;
        })];
        Assert.Equal([50, 20, -30], rows.Select(row => row.LocalPosition.Y));
        Assert.Equal(120, column.Rect!.Size.Y);
        Box("item", new(50, 30), parent: rows[2]);
        Assert.Equal((150, -30), (column.Rect.Size.Y, rows[2].LocalPosition.Y));
    }

    [Fact]
    public void A_text_field_chooses_all_when_it_is_tapped_and_takes_what_fits()
    {
        Node node = Box("amount", new(200, 40));
        var label = Box("text", new(180, 40), parent: node).Add<Label>();
        var field = node.Add<TextField>();
        (field.Text, field.Kind, field.Limit) = ("how many?", TextField.Kinds.Number, 4);
        List<string> ended = [];
        field.Ended = ended.Add;
        Tap(node);
        Assert.True(Keys.Typing);
        Keys.Type("-1x2");
        Keys.Down(Key.Left);
        Keys.Type("34");
        Steps(1);
        Assert.Equal("-132", label.Text);
        Keys.Down(Key.Backspace);
        Steps(1);
        Pointer.Down(Vector2.One);
        Steps(1);
        Assert.Equal(["-12"], ended);
        Assert.False(Keys.Typing);
    }

    [Fact]
    public void A_drop_down_shows_what_is_chosen_from_its_list()
    {
        Node node = Box("kinds", new(100, 30));
        var label = Box("text", new(100, 30), parent: node).Add<Label>();
        node.Add<Picture>();
        var kinds = node.Add<DropDown>();
        kinds.SetOptions(["red", "green", "blue"]);
        List<int> told = [];
        kinds.Changed = told.Add;
        Tap(node);
        Tap(node.Find("list/view/rows/blue")!);
        Assert.Equal("blue", label.Text);
        kinds.Position = -1;
        kinds.Position = 99;
        Assert.Equal([2, 0], told);
        Assert.Null(node.Find("list"));
    }
}
