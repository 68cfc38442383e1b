/*
 * Checks how list managers reuse their items from one refresh to the next, mix several kinds,
 * stagger the entrance of the first items and wrap round at a bound. A refresh follows a fixed
 * order: reset the manager, set the contents one by one, then clear the others, which hides what
 * this round did not use.
 */
namespace GameTests;

public class ListTests : WindowStage
{
    private sealed class Row : Content
    {
        public string Text = "";
        public override void SetContent(params object[] param) => Text = $"{param[0]}";
    }

    /// <summary>
    /// With a maxTweenCount of 0 the row gets no tween at all; otherwise the first so many rows
    /// come in 0.1 seconds apart.
    /// </summary>
    private static void MakeRow(string name, int maxTweenCount = 0) => Template.Make($"Prefabs/UI/{name}", node =>
    {
        node.AddRect().Size = new(100, 50);
        var row = node.Add<Row>();
        if (maxTweenCount == 0) return;
        var tween = node.Add<TweenScale>();
        tween.Duration = 0.3f;
        (row.showTweeners, row.onShowplayTween, row.maxTweenCount, row.tweenInterval) = ([tween], true, maxTweenCount, 0.1f);
    });

    /// <summary>
    /// Sorting names as text gives the list's order because they are numbers padded with zeros to
    /// ten digits, as in "0000000010".
    /// </summary>
    private static string Shown(Node list) =>
        string.Join(' ', list.GetAll<Row>().Where(row => row.Node.Active).OrderBy(row => row.Node.Name).Select(row => row.Text));

    [Fact]
    public void A_refresh_uses_the_items_of_the_last_one_in_the_same_order()
    {
        MakeRow("Row");
        var list = new Node("List", WindowRoot.current!.Node).Add<MonoListManager>();
        (list.prefabPath, list.prefabName) = ("Prefabs/UI", "Row");
        Row[] Refresh(int count)
        {
            list.ResetManager();
            Row[] rows = [.. Enumerable.Range(1, count).Select(i => list.SetContent<Row>(i)!)];
            list.ClearOther();
            return rows;
        }
        Row[] eight = Refresh(8), five = Refresh(5);
        Assert.Equal(eight[..5], five);
        Assert.Equal("1 2 3 4 5", Shown(list.Node));
        Assert.Equal(5, list.Manager.ValidContentsCount);
        // Ten after five: items six to eight were only hidden by the shorter refresh and come back
        // as the same objects.
        Assert.Equal(eight, Refresh(10)[..8]);
        Assert.Equal("0000000010", list.Manager.Contents[9].Node.Name);
        Refresh(0);
        Assert.Equal("", Shown(list.Node));
    }

    [Fact]
    public void Kinds_of_items_share_one_order()
    {
        MakeRow("Row");
        MakeRow("Header");
        var list = new Node("List", WindowRoot.current!.Node).Add<MonoMultiListManager>();
        (list.prefabPaths, list.prefabNames) = (["Prefabs/UI", "Prefabs/UI"], ["Header", "Row"]);
        // The second round asks for the same kinds again and must find its two headers and three
        // rows among those of the first, so five children remain.
        for (int i = 0; i < 2; i++)
        {
            list.ResetManager();
            foreach (string word in (string[])["Header", "Row", "Row", "Header", "Row"])
                list.SetContent(word, word[0] + (i == 0 ? "1" : "2"));
            // An unknown kind gives null and leaves no child behind.
            Assert.Null(list.SetContent("Unknown", "x"));
            list.ClearOther();
        }
        Assert.Equal("H2 R2 R2 H2 R2", Shown(list.Node));
        Assert.Equal(5, list.Node.Children.Count);
    }

    [Fact]
    public void The_first_items_come_in_one_after_the_other()
    {
        MakeRow("Row", maxTweenCount: 3);
        var list = new Node("List", WindowRoot.current!.Node).Add<MonoListManager>();
        (list.prefabPath, list.prefabName) = ("Prefabs/UI", "Row");
        list.ResetManager();
        WindowTween[] tweens = [.. Enumerable.Range(0, 4).Select(i => list.SetContent(i)!.showTweeners[0])];
        // Delays of 0, 0.1 and 0.2 for the three that may play; the fourth is simply there.
        Assert.Equal([0, 0.1f, 0.2f], tweens[..3].Select(tween => tween.Delay));
        Assert.Equal([true, true, true, false], tweens.Select(tween => tween.IsPlaying));
        Assert.True(Pointer.On);

        // Lets the first tweens end, so that IsPlaying below speaks of the second refresh only.
        Steps(60);
        list.Manager.StartTweenIndex = 2;
        list.ResetManager();
        tweens = [.. Enumerable.Range(0, 6).Select(i => list.SetContent(i)!.showTweeners[0])];
        Steps(1);
        // From index 2 on three items are staggered again. The one just before, index 1, plays
        // along without delay, while 0 and 5 stay still.
        Assert.Equal([0, 0, 0.1f, 0.2f], tweens[1..5].Select(tween => tween.Delay));
        Assert.Equal([false, true, true, true, true, false], tweens.Select(tween => tween.IsPlaying));
    }

    [Fact]
    public void A_list_with_a_bound_begins_anew_with_its_first_item()
    {
        MakeRow("Row");
        // The bound is the last index and not a count: max 2 gives three items, and the fourth
        // call returns the first again.
        ListManager list = new ListManager().Init(WindowRoot.current!.Node, "Prefabs/UI", max: 2);
        int number = 1;
        for (int refresh = 0; refresh < 2; refresh++)
        {
            Content[] items = [.. Enumerable.Range(0, 5).Select(_ => list.Get("Row", ref number)!)];
            Assert.Equal([items[0], items[1], items[2], items[0], items[1]], items);
            list.Init().ClearOther();
            Assert.Equal(0, list.ValidContentsCount);
        }
        // The fourth call has wrapped round to the first item, yet all three count as valid, not
        // just the one reached since.
        for (int i = 0; i < 4; i++) list.Get("Row", ref number);
        list.ClearOther();
        Assert.Equal(3, list.ValidContentsCount);
    }
}
