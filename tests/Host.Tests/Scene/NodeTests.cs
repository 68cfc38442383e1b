/*
 * Checks the life of nodes and components, and how nodes are copied, placed and found. Witness
 * writes each of its life-cycle calls into one static list, prefixed with its node's name, so the
 * order across several nodes can be compared as a whole. Starts, updates and the farewell of
 * destroyed nodes happen in Steps, whereas Awake and OnEnable come straight from adding or
 * showing.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class NodeTests : StageTest
{
    private sealed class Witness : Component, IUpdate
    {
        public static readonly List<string> Calls = [];

        [Layout] public Node? Friend;
        [Layout] public Witness[] Others = [];

        private void Say(string what) => Calls.Add($"{Node.Name}.{what}");
        protected override void Awake() => Say("awake");
        protected override void Start() => Say("start");
        protected override void OnEnable() => Say("on");
        protected override void OnDisable() => Say("off");
        protected override void OnDestroy() => Say("gone");
        public void Update() => Say("update");
    }

    /// <summary>
    /// The list is static and xUnit creates the class anew for each test, so this removes what
    /// earlier tests left.
    /// </summary>
    public NodeTests() => Witness.Calls.Clear();

    [Fact]
    public void Every_start_comes_before_any_update_and_hidden_nodes_start_when_first_shown()
    {
        new Node("a").Add<Witness>();
        var hidden = new Node("b") { Active = false };
        hidden.Add<Witness>();
        new Node("c").Add<Witness>();
        Steps(1);
        hidden.Active = true;
        Steps(1);
        // Node b wakes when its component is added but is switched on only when shown; its start
        // then waits for the second step, ahead of all updates in it.
        Assert.Equal(
            ["a.awake", "a.on", "b.awake", "c.awake", "c.on", "a.start", "c.start", "a.update", "c.update",
             "b.on", "b.start", "a.update", "c.update", "b.update"], Witness.Calls);
    }

    [Fact]
    public void A_destroyed_node_is_absent_at_once_and_told_at_the_end_of_the_update()
    {
        var parent = new Node("parent");
        var child = new Node("child", parent);
        var witness = child.Add<Witness>();
        Steps(1);
        Witness.Calls.Clear();
        parent.Destroy();
        Assert.False(child.Exists());
        Assert.False(witness.Node.Exists());
        Assert.Null(World.Find("child"));
        // Changes to a destroyed node are accepted without a call to its components; "off" and
        // "gone" follow with the next step.
        child.Active = false;
        child.LocalPosition = Vector3.One;
        Assert.Empty(Witness.Calls);
        Steps(1);
        Assert.Equal(["child.off", "child.gone"], Witness.Calls);
    }

    [Fact]
    public void A_copy_points_to_its_own_parts()
    {
        var original = new Node("window");
        var button = new Node("button", original);
        Witness first = original.Add<Witness>(), second = button.Add<Witness>();
        first.Friend = button;
        first.Others = [second];

        Node copy = original.Copy();
        var twin = copy.Get<Witness>()!;
        Assert.Equal("window(Clone)", copy.Name);
        // The reference to the button inside the window now leads to the button inside the copy.
        Assert.Same(copy.Find("button"), twin.Friend);
        Assert.Same(copy.Find("button")!.Get<Witness>(), twin.Others[0]);
        // The copy has an array of its own; sharing it would have changed the original's entry as
        // well.
        Assert.Same(second, first.Others[0]);
    }

    [Fact]
    public void Reparenting_keeps_the_place_in_the_world_or_the_local_values()
    {
        var parent = new Node("parent") { LocalPosition = new(3, 4, 0), Scale = new(2, 2, 1), Angle = 90 };
        var child = new Node("child") { LocalPosition = new(1, 0, 0), Angle = 30 };
        child.SetParent(parent);
        // The child keeps its place in the world, so its local values make up for the parent: 30 -
        // 90 = -60 degrees and 1 / 2 = 0.5 in scale.
        AssertNear(new(1, 0, 0), child.Position);
        Assert.Equal(-60, child.Angle, 3);
        Assert.Equal(0.5f, child.Scale.X, 3);

        child.SetParent(null, keepWorld: false);
        // Without keepWorld the local 0.5 stays as it is, although the parent's doubling is gone.
        Assert.Equal(0.5f, child.Scale.X, 3);
        child.LocalPosition = new(1, 0, 0);
        child.SetParent(parent, keepWorld: false);
        // The local (1, 0) is doubled and turned by 90 degrees to (0, 2), then added to the
        // parent's (3, 4).
        AssertNear(new(3, 6, 0), child.Position);
    }

    [Fact]
    public void A_rectangle_stands_at_its_anchor_and_follows_its_parent()
    {
        var screen = new Node("screen");
        screen.AddRect().Size = new(640, 1136);
        var button = new Node("button", screen);
        Rect rect = button.AddRect();
        rect.AnchorMin = rect.AnchorMax = new(1, 0);
        rect.Pivot = new(1, 0);
        rect.Offset = new(-10, 20);
        // The anchor is the screen's lower right corner, (320, -568); the offset of (-10, 20)
        // leads to (310, -548).
        AssertNear(new(310, -548, 0), button.Position);
        screen.Rect!.Size = new(800, 1136);
        // At a width of 800 the corner moves to 400, and the button follows without being touched.
        AssertNear(new(390, -548, 0), button.Position);
    }

    [Fact]
    public void A_path_may_begin_at_any_active_node_and_a_tag_names_only_one()
    {
        var board = new Node("board", new Node("scene"));
        var pieces = new Node("pieces", board) { Tag = "one" };
        // The path starts at board, which is itself a child of scene.
        Assert.Same(pieces, World.Find("board/pieces"));
        Assert.Same(pieces, World.FindTag("one"));
        new Node("other") { Tag = "one" };
        // Two nodes share the tag now, so the search gives null rather than picking one.
        Assert.Null(World.FindTag("one"));
        board.Active = false;
        Assert.Null(World.Find("board/pieces"));
    }

    /// <summary>
    /// Rotation and scaling leave rounding errors, so places are compared by distance.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"expected {expected}, is {actual}");
}
