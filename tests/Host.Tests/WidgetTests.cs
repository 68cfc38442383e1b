/*
 * Checks labels, buttons, toggles, text fields and drop-down lists on a canvas, used as a player
 * would use them. Box builds the nodes, Tap and Keys put in touches and typing, and Steps lets the
 * widgets take them in before a test looks at the result. Lists named told or ended gather the
 * callbacks, so that their order and number are checked and not only the last state.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class WidgetTests : CanvasTest
{
    [Fact]
    public void A_copied_text_has_the_room_of_the_original()
    {
        // The anchors below span the whole width of the tab, to which the -14 is added: 94 - 14 =
        // 80. In height they meet at one line, so the 30 stays as it is.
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
        // Both boxes lie at the same place. Being last puts buy on top, but it appears only once
        // card has been clicked.
        Node buy = Make("buy", () => { }), card = Make("card", () => buy.Active = true);
        buy.SetLast();
        buy.Active = false;
        Tap(card);
        Steps(10);
        // This tap lands where buy now lies, but too soon after the one that brought it, so it
        // clicks neither.
        Tap(card);
        Assert.Equal(["card"], told);
        Steps(15);
        // By now buy has been there long enough, and two taps in a row both count.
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
        // Setting what is already set tells nothing.
        tabs[0].On = true;
        Tap(tabs[1].Node);
        // A tap on the toggle that is on leaves it on, while code may switch it off, as further
        // down.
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
        var button = node.Add<Button>();
        button.OffLine = Color.White;
        button.Enabled = false;
        // Switching the node off and on must not take the other line away while the button is
        // still off.
        node.Active = false;
        node.Active = true;
        Assert.Equal(Color.White, text.OffLine);
        button.Enabled = true;
        Assert.Null(text.OffLine);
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
        // The tap chooses the whole old text, so the first sign typed replaces it.
        Tap(node);
        Assert.True(Keys.Typing);
        // The x belongs to no number and is dropped, which leaves -12. With the cursor before the
        // 2 the 3 still fits, but the 4 would be a fifth sign and is refused.
        Keys.Type("-1x2");
        Keys.Down(Key.Left);
        Keys.Type("34");
        Steps(1);
        Assert.Equal("-132", label.Text);
        Keys.Down(Key.Backspace);
        Steps(1);
        // A press outside the field ends the typing and reports the text.
        Pointer.Down(Vector2.One);
        Steps(1);
        Assert.Equal(["-12"], ended);
        Assert.False(Keys.Typing);
    }

    /// <summary>
    /// One key has to take a whole visible sign: both halves of a surrogate pair, a letter with its
    /// combining mark, or a family joined from three. In the last case 9 digits and the 2 chars of
    /// the strawberry would make 11, over the limit of 10, so it is refused whole and Backspace
    /// takes the 9.
    /// </summary>
    [Theory]
    [InlineData("Pip🍓", "Pip", Key.Backspace)]
    [InlineData("Zoe\u0308", "Zo", Key.Backspace)]
    [InlineData("👨‍👩‍👧x", "x", Key.Home, Key.Delete)]
    [InlineData("a🍓🍒b", "a🍒b", Key.Left, Key.Left, Key.Backspace)]
    [InlineData("🍓🍒", "🍓", Key.Home, Key.Right, Key.Delete)]
    [InlineData("123456789🍓", "12345678", Key.Backspace)] // only nine fit
    public void A_text_field_never_leaves_half_a_sign(string typed, string left, params Key[] keys)
    {
        Node node = Box("name", new(200, 40));
        var field = node.Add<TextField>();
        field.Limit = 10;
        field.Focused = true;
        Keys.Type(typed);
        foreach (Key key in keys) Keys.Down(key);
        Steps(1);
        Assert.Equal(left, field.Text);
    }

    [Theory]
    [InlineData("15", "15")]
    [InlineData("2", "2")]
    [InlineData("x", "1")]
    public void What_is_typed_takes_the_place_of_a_chosen_number(string typed, string left)
    {
        var field = Box("amount", new(200, 40)).Add<TextField>();
        (field.Text, field.Kind, field.Focused) = ("1", TextField.Kinds.Number, true);
        // In "15" the first letter replaces the chosen 1, and the 5 has to follow it, not replace
        // it in turn. The x is refused and must leave the chosen text alone.
        foreach (char letter in typed) Keys.Type($"{letter}");
        Steps(1);
        Assert.Equal(left, field.Text);
    }

    [Fact]
    public void A_text_is_cut_out_only_when_it_is_chosen_and_can_be_put_back()
    {
        var field = Box("name", new(200, 40)).Add<TextField>();
        field.Focused = true;
        Keys.Type("Pip");
        // After typing nothing is chosen, so this cut does nothing.
        Keys.Down(Key.X, control: true);
        Steps(1);
        Assert.Equal("Pip", field.Text);
        Keys.Down(Key.A, control: true);
        Keys.Down(Key.X, control: true);
        Steps(1);
        Assert.Equal("", field.Text);
        // Both presses come before a single step, and each has to count.
        Keys.Down(Key.V, control: true);
        Keys.Down(Key.V, control: true);
        Steps(1);
        Assert.Equal("PipPip", field.Text);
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
        // The node of a row goes by the text of its option.
        Tap(node.Find("list/view/rows/blue")!);
        Assert.Equal("blue", label.Text);
        // Neither is a place in a list of three. Together they bring one report, of 0, so 99 is
        // not taken for the last entry, 2.
        kinds.Position = -1;
        kinds.Position = 99;
        Assert.Equal([2, 0], told);
        Assert.Null(node.Find("list"));
    }

    [Fact]
    public void A_long_list_stays_in_the_window()
    {
        Node node = Box("kinds", new(100, 30));
        Box("text", new(100, 30), parent: node).Add<Label>();
        node.Add<Picture>();
        node.Add<DropDown>().SetOptions([.. Enumerable.Range(0, 100).Select(i => $"{i}")]);
        Tap(node);
        // At the button's own height of 30, a hundred rows would need 3000, so the view has to
        // stay shorter than its content.
        Assert.InRange(node.Find("list/view")!.Rect!.Extent.Y, 60, 600);
    }
}
