/*
 * Checks where a LayoutGroup puts its children and how it takes its own size from them. Boxes are
 * hung below a group, its settings or children are changed, and places and sizes are read directly
 * afterwards, so the layout has to be up to date whenever it is asked. Places are centres,
 * measured from the middle of the parent, with y upwards.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class LayoutGroupTests : CanvasTest
{
    [Fact]
    public void A_group_places_its_visible_children_when_they_are_asked()
    {
        Node group = Box("group", new(300, 100));
        var flow = group.Add<LayoutGroup>();
        flow.Spacing = 10;
        Node[] items = [.. "cab".Select(name => Box(name.ToString(), new(50, 20), parent: group))];
        // Three widths of 50 and two gaps of 10 make 170, so the centres stand 60 apart around the
        // middle.
        Assert.Equal([-60, 0, 60], items.Select(item => item.LocalPosition.X));
        items[1].Active = false;
        Assert.Equal([-30, 30], new[] { items[0], items[2] }.Select(item => item.LocalPosition.X));
        items[1].Active = flow.ByName = true;
        // By name the order is a, b, c, so c, the first one made, moves to the right end. Position
        // is in units of 100.
        Assert.Equal([60, -60, 0], items.Select(item => MathF.Round(item.Position.X * 100)));

        (flow.Flow, flow.Hug, flow.Padding) = (LayoutGroup.Flows.Column, true, new(0, 5, 0, 5));
        Assert.Equal(3 * 20 + 2 * 10 + 10, group.Rect!.Size.Y);
        Box("d", new(50, 100), parent: group);
        // The earlier 90, the new box of 100 and one more gap of 10.
        Assert.Equal(200, group.Rect.Size.Y);
        Assert.Equal(200 / 2 - 5 - 10, items[1].LocalPosition.Y);

        (flow.Flow, flow.Cell, flow.Columns, flow.Align) = (LayoutGroup.Flows.Grid, new(60, 60), 2, new(0, 1));
        // By name, items[1] is the first and takes the upper left cell: half a cell of 30 in from
        // the left edge, and 30 below the padding of 5.
        Assert.Equal(new Vector3(-150 + 30, 140 / 2 - 5 - 30, 0), items[1].LocalPosition);
        // Four items in two columns make two rows: 2 * 60 and a gap of 10, then the padding of 10.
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
        // The box was made with no height, so this is what the label's single line asks for.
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
        // The rows are 20, 40 and 60 high, 120 together. From the top at 60 their centres lie at
        // 50, 20 and -30.
        Assert.Equal([50, 20, -30], rows.Select(row => row.LocalPosition.Y));
        Assert.Equal(120, column.Rect!.Size.Y);
        Box("item", new(50, 30), parent: rows[2]);
        // The last row grows to 90 and the column to 150. Its centre is now 75 - 20 - 40 - 45,
        // which is -30 once more, so only the size shows the change.
        Assert.Equal((150, -30), (column.Rect.Size.Y, rows[2].LocalPosition.Y));
    }
}
