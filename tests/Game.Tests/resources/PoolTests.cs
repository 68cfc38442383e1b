/*
 * Checks the lending and taking back of game objects through pools, and the search for objects by
 * tag. The constructor sets up two templates before each test and Dispose forgets them afterwards.
 * Tests borrow with SpawnObject, change or destroy the object, return it with DespawnObject and
 * look at what the next loan brings. World.Step lets time pass where tweens or planned returns are
 * at work.
 */
using System.Numerics;

namespace GameTests;

public class PoolTests : GameTest
{
    private static PrefabPoolManager Pools => PrefabPoolManager.Singleton;

    public PoolTests()
    {
        // Scale 2 and an inactive child differ from what a plain new node would have, so a reset
        // to general defaults instead of the template's values would be noticed.
        Template.Make("Prefabs/Objects/apple", node =>
        {
            node.Scale = new(2);
            node.Add<Sprite>();
            _ = new Node("shine", node) { Active = false };
        });
        Template.Make("Prefabs/Effects/fire/work", node => node.Tag = "ui_effect");
    }

    public override void Dispose()
    {
        // Templates outlive the test object, so they have to go here or the next test would find
        // them.
        Template.Forget();
        base.Dispose();
    }

    [Fact]
    public void An_object_comes_back_like_its_template()
    {
        var apple = Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 1)!;
        apple.SetParent(new Node("board"));
        apple.LocalPosition = new(3, 4, 5);
        apple.Scale = Vector3.Zero;
        apple.Angle = 90;
        apple.Get<Sprite>()!.Color = new Color(1, 0, 0);
        apple.Find("shine")!.Active = true;
        _ = new Node("guest", apple);
        bool arrived = false;
        Tween.Fade(apple, 0, 1).Then(() => arrived = true);
        Pools.DespawnObject(apple, PREFAB_TYPE.PIECE);
        // No step has run since the fade began, so it is the return itself that ends the tween and
        // calls its Then.
        Assert.True(arrived);
        // The piece keeps its own Active flag and is hidden only by an inactive parent. Effects
        // are parked otherwise, with their own flag off.
        Assert.True(apple.Active);
        Assert.False(apple.ActiveInHierarchy);

        // This tween starts while the object is parked. The step after the loan would shrink the
        // apple if the tween were still running.
        Tween.Scale(apple, Vector3.Zero, 1);
        Assert.Same(apple, Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 1));
        World.Step();
        Assert.True(apple.ActiveInHierarchy);
        Assert.Equal((Vector3.Zero, new Vector3(2), 0f, 1f), (apple.LocalPosition, apple.Scale, apple.Angle, apple.Alpha));
        Assert.Equal(Color.White, apple.Get<Sprite>()!.Color);
        // One check for two things: "guest" is gone, and "shine", switched on above, is off again.
        Assert.False(Assert.Single(apple.Children).Active);
    }

    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 30)]
    public void A_pool_keeps_only_so_many(bool isUI, int most)
    {
        var pool = new PrefabPool("Prefabs/Objects", "apple", 0, isUI);
        // The array makes all loans happen before the first return. A lazy sequence would lend,
        // take back and lend the same object again.
        Node[] lent = [.. Enumerable.Range(0, most + 1).Select(_ => pool.Spawn()!)];
        foreach (var node in lent) pool.Despawn(node, true);
        Assert.Equal(most, pool.GetQuere().Count);
        // One more object comes back than the pool keeps (11 for 10, 31 for 30), and the last to
        // arrive is destroyed.
        Assert.False(lent[^1].Alive);
        // Parked objects leave in the order in which they came.
        Assert.Same(lent[0], pool.Spawn());
    }

    [Fact]
    public void A_second_return_and_a_planned_one_that_comes_too_late_take_nothing_away()
    {
        var first = Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 0)!;
        // The planned return is overtaken by the immediate one below, and the third call finds the
        // object parked already.
        Pools.DespawnObject(first, PREFAB_TYPE.PIECE, 0.5f);
        Pools.DespawnObject(first, PREFAB_TYPE.PIECE);
        Pools.DespawnObject(first, PREFAB_TYPE.PIECE);
        Assert.Same(first, Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 0));
        // Had the double return queued the object twice, it would be lent to two borrowers at
        // once.
        Assert.NotSame(first, Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 0));
        // Sixty steps outlast the half second. The old plan must not take the object from its new
        // borrower, and the same wait further down shows that a plan does work when nothing
        // overtakes it.
        for (int i = 0; i < 60; i++) World.Step();
        Assert.True(first.ActiveInHierarchy);

        Pools.DespawnObject(first, PREFAB_TYPE.PIECE, 0.5f);
        for (int i = 0; i < 60; i++) World.Step();
        Assert.False(first.ActiveInHierarchy);
    }

    [Fact]
    public void What_was_destroyed_while_parked_is_passed_over()
    {
        Node[] lent = [.. Enumerable.Range(0, 2).Select(_ => Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 0)!)];
        foreach (var node in lent) Pools.DespawnObject(node, PREFAB_TYPE.PIECE);
        // lent[0] came back first and would be next in turn, so the loan has to skip a dead node
        // to reach lent[1].
        lent[0].Destroy();
        Assert.Same(lent[1], Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 0));

        // A scene change takes the place of all parked objects with it.
        Pools.DespawnObject(lent[1], PREFAB_TYPE.PIECE);
        // Destroying the root takes the parked objects with it, so the next loan needs a new
        // object that is visible again.
        PrefabPool.GetPoolRoot(false).Destroy();
        Assert.True(Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 0)!.ActiveInHierarchy);
    }

    [Fact]
    public void Names_with_folders_find_their_pool_again_and_effects_are_drawn_with_their_window()
    {
        // The slash in the name becomes an underscore, both on the node and as the key of the
        // pool. A return has only the node, so the two must agree.
        var effect = Pools.SpawnObject("fire/work", PREFAB_TYPE.EFFECT, 2)!;
        effect.SetParent(new Node("window") { Layer = 15 });
        Assert.Equal(("fire_work", 15), (effect.Name, effect.Layer));
        Pools.DespawnObject(effect, PREFAB_TYPE.EFFECT);
        Assert.False(effect.Active);
        // The pool was asked to hold 2, and one was lent and came back, so both are there again.
        Assert.Equal(2, Pools.GetPoolByType(PREFAB_TYPE.EFFECT)!["fire_work"].GetQuere().Count);
    }

    [Fact]
    public void A_pool_that_is_given_up_destroys_what_comes_back()
    {
        Node[] lent = [.. Enumerable.Range(0, 3).Select(_ => Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 0)!)];
        Pools.DespawnObject(lent[0], PREFAB_TYPE.PIECE);
        // Neither call hits the pool in use: the first names no pool, the second the wrong type.
        // lent[1] is therefore still taken back as usual.
        Pools.DespawnIsDestroyGo("nothing", PREFAB_TYPE.PIECE);
        Pools.DespawnIsDestroyGo("apple", PREFAB_TYPE.NUMBER);
        Pools.DespawnObject(lent[1], PREFAB_TYPE.PIECE);
        // From here on returning objects are destroyed, like lent[2], but those parked earlier
        // live on and can still be lent.
        Pools.DespawnIsDestroyGo("apple", PREFAB_TYPE.PIECE);
        Pools.DespawnObject(lent[2], PREFAB_TYPE.PIECE);
        Assert.Equal([true, true, false], lent.Select(apple => apple.Alive));
        Assert.Same(lent[0], Pools.SpawnObject("apple", PREFAB_TYPE.PIECE, 0));
    }

    [Fact]
    public void What_carries_a_tag_is_found_alone_or_by_its_name()
    {
        // Two nodes carry the tag, so a search by tag alone is ambiguous and gives null until one
        // of them is inactive. "pear" has no tag and is not found even by its name.
        Node basket = new("basket") { Tag = "fruit" }, apple = new("apple", basket) { Tag = "fruit" };
        _ = new Node("pear", basket);
        Assert.Null(RPrefab.Find("fruit"));
        Assert.Same(apple, RPrefab.Find("fruit", "apple"));
        Assert.Null(RPrefab.Find("fruit", "pear"));
        apple.Active = false;
        Assert.Null(RPrefab.Find("fruit", "apple"));
        Assert.Same(basket, RPrefab.Find("fruit"));
    }

    [Fact]
    public void Without_a_template_or_a_pool_nothing_is_lent_or_kept()
    {
        Assert.Null(Pools.SpawnObject("nothing", PREFAB_TYPE.PIECE, 3));
        Assert.Null(Pools.SpawnObject("apple", PREFAB_TYPE.NUMBER, 1));
        var stranger = new Node("stranger");
        // A node that belongs to no pool is destroyed on return, not parked.
        Pools.DespawnObject(stranger, PREFAB_TYPE.EFFECT);
        Assert.False(stranger.Alive);
    }
}
