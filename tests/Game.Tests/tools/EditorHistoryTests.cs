/*
 * Checks undo and redo in the level editor with Ctrl+Z and Ctrl+Y. Now gives the whole level as
 * text, and After presses a key and returns the text that results, so states are compared as
 * strings. The changes are made through the editor's own buttons and cells.
 */
namespace GameTests;

public class EditorHistoryTests : EditorStage
{
    [Fact]
    public void Every_change_can_be_taken_back_and_done_again()
    {
        Bring("21");
        List<string> states = [Now];
        Action[] changes =
        [
            () => Click("棋子"), () => Click("底格"), () => Kind("BOSS"), () => Fill("步数", "7"),
            () => { Choose("cupcake_1"); ClickCell(4, 4); },
            () => Click("添加元素"),
        ];
        foreach (Action change in changes)
        {
            change();
            Steps(1);
            // A click that leaves the level's text as it was is no state of its own, so it must
            // not be expected as an undo step.
            if (Now != states[^1]) states.Add(Now);
        }
        // Five of the six actions at least must have changed something, or the walk back would
        // prove little.
        Assert.True(states.Count > 5);

        // The last state is the present one, so the walk back begins with the one before it.
        foreach (string state in states.SkipLast(1).Reverse()) Assert.Equal(state, After(Key.Z));
        // One undo too many stays at the first state, and there the level counts as unchanged.
        Assert.Equal(states[0], After(Key.Z));
        Assert.False(Levels.isChanged);
        foreach (string state in states.Skip(1)) Assert.Equal(state, After(Key.Y));
        Assert.Equal(states[^1], After(Key.Y));

        // A new change ends what was taken back.
        After(Key.Z);
        Fill("权重", "3");
        string last = Now;
        // The new weight has cut off the redo, so Ctrl+Y leaves the text alone.
        Assert.Equal(last, After(Key.Y));
    }

    [Fact]
    public void What_a_save_counts_is_not_counted_before()
    {
        Choose("cupcake_1");
        Click("添加当前选择元素");
        ClickCell(2, 2);
        ClickCell(3, 2);
        Click("保存");
        // The target was added before any cake was placed, so the 2 comes from the two cells on
        // the board.
        Assert.Equal(2, Saved("1").target_common.Single().count);
    }

    [Fact]
    public void Another_level_begins_anew()
    {
        Bring("21");
        Click("棋子");
        Bring("20");
        string before = Now;
        // The change was made in level 21, so undo must not bring any of it into level 20.
        Assert.Equal(before, After(Key.Z));
    }

    private static string Now => Levels.getText();

    private static string After(Key key)
    {
        Keys.Down(key, control: true);
        Steps(2);
        return Now;
    }
}
