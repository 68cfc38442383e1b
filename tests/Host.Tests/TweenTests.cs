/*
 * Checks when tweens move a node and when their completions run, counted in world steps of a
 * sixtieth of a second, so that 0.1 s are 6 steps. A test starts tweens, lets Steps drive them,
 * and then looks at the node and at what the completions have noted. Together the tests fix the
 * order of completions and what Cancel, Destroy and PauseAll do to tweens under way.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class TweenTests : StageTest
{
    [Fact]
    public void A_tween_counts_from_its_call_reads_its_start_late_and_ends_on_its_update()
    {
        var node = new Node("piece");
        // Starts as true, so the test also fails when the completion does not run at all.
        bool counted = true;
        Tween.Move(node, new(1, 0, 0), 0.1f, delay: 0.1f).Then(() => counted = Tween.IsMoving(node));
        Assert.True(Tween.IsMoving(node));
        Steps(5);
        // The delay is still running, so the move has to start from here: after 9 steps it is
        // halfway from 0.5 to 1, and after 12 it is due.
        node.LocalPosition = new(0.5f, 0, 0);
        Steps(4);
        Assert.Equal(0.75f, node.Position.X, 3);
        Steps(3);
        Assert.Equal(1, node.Position.X);
        Assert.False(counted);
    }

    [Fact]
    public void Length_0_sets_in_the_call_and_completes_in_the_next_update()
    {
        var node = new Node("piece");
        bool done = false;
        // Then is called only after Fade has returned, so the completion has to wait for an update
        // to be run at all.
        Tween.Fade(node, 0, 0).Then(() => done = true);
        Assert.Equal(0, node.Alpha);
        Assert.False(done);
        Steps(1);
        Assert.True(done);
    }

    [Fact]
    public void Completions_run_in_order_of_due_time_and_one_that_was_cancelled_does_not_run()
    {
        Node a = new("a"), b = new("b");
        List<string> ended = [];
        // The first three are due within the sixth step and are started in reverse order. At 0.09
        // "early" cancels b before its 0.095 come up; "silent" is due at 0.2 and loses its node
        // before that.
        Tween.Delay(World.Run, 0.099f, () => ended.Add("late"));
        Tween.Scale(b, Vector3.Zero, 0.095f).Then(() => ended.Add("cancelled"));
        Tween.Delay(World.Run, 0.09f, () => { ended.Add("early"); Tween.Cancel(b); });
        Tween.Scale(a, Vector3.Zero, 0.2f).Then(() => ended.Add("silent"));
        Steps(6);
        a.Destroy();
        Steps(20);
        Assert.Equal(["early", "late"], ended);
    }

    [Fact]
    public void What_a_completion_destroys_does_not_complete_in_the_same_update()
    {
        Node a = new("a"), b = new("b");
        bool isDone = false;
        // Both are due at the same moment, and the one started first destroys the node of the
        // other.
        Tween.Scale(a, Vector3.Zero, 0.1f).Then(b.Destroy);
        Tween.Scale(b, Vector3.Zero, 0.1f).Then(() => isDone = true);
        Steps(20);
        Assert.False(isDone);
    }

    [Fact]
    public void Cancelling_with_completion_runs_each_once_and_ends_what_they_start()
    {
        var node = new Node("piece");
        int runs = 0;
        // The same Cancel has to end the move that this completion starts, or the node would go on
        // towards 9.
        Tween.MoveLocalY(node, 5, 1).Then(() => { runs++; Tween.MoveLocalY(node, 9, 1); });
        Tween.Delay(node, 1, () => runs++);
        Steps(3);
        Tween.Cancel(node, complete: true);
        Assert.Equal(2, runs);
        Assert.False(Tween.IsMoving(node));
        Steps(100);
        Assert.Equal(2, runs);
        // Completing runs the callbacks but does not set the end value: Y stays near where 3 of 60
        // steps have brought it.
        Assert.True(node.Position.Y < 1);
    }

    [Fact]
    public void A_completion_that_cancels_with_completion_does_not_run_again()
    {
        var node = new Node("piece");
        int runs = 0;
        // The tween must count as ended before its completion runs, or this Cancel would run it
        // again.
        Tween.MoveLocalX(node, 5, 0.1f).Then(() => { runs++; Tween.Cancel(node, complete: true); });
        Steps(20);
        Assert.Equal(1, runs);
    }

    [Fact]
    public void There_and_back_ends_where_it_began_and_pausing_holds_only_what_exists()
    {
        var node = new Node("piece");
        // Each way takes 6 steps, so the pause falls at the turn. The move in Y starts after
        // PauseAll and is not held, while X still needs its 6 steps back.
        Tween.MoveLocalX(node, 1, 0.1f).Loop(2, thereAndBack: true);
        Steps(6);
        Assert.Equal(1, node.Position.X, 3);
        Tween.PauseAll(true);
        Tween.MoveLocalY(node, 1, 0.1f);
        Steps(30);
        Assert.Equal(1, node.Position.X, 3);
        Assert.Equal(1, node.Position.Y, 3);
        Tween.PauseAll(false);
        Steps(18);
        Assert.Equal(0, node.Position.X, 3);
        Assert.False(Tween.IsMoving(node));
    }
}
