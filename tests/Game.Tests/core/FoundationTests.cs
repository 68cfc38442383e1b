/*
 * Checks three building blocks: singletons made on first use, a state machine, and a scheduler
 * that counts updates. The nested singletons are probes that count their constructions, fail on
 * demand or break the constructor rule. The named states write each call into a list, which the
 * machine hands to them as its target, so the order of the entries shows the order of the calls.
 */
namespace GameTests;

public class FoundationTests : GameTest
{
    private sealed class Shared : TSingleton<Shared>
    {
        public static int Made;
        /// <summary>
        /// The pause keeps the first construction running while other threads arrive, so a missing
        /// lock would show as a count above 1. The increment is atomic because constructors could
        /// then overlap.
        /// </summary>
        private Shared() { Thread.Sleep(20); Interlocked.Increment(ref Made); }
    }

    /// <summary>
    /// It declares no constructor, so the language gives it a public one, which Singleton has to
    /// refuse.
    /// </summary>
    private sealed class Open : TSingleton<Open>;

    private sealed class Fragile : TSingleton<Fragile>
    {
        public static bool Broken = true;
        private Fragile() { if (Broken) throw new IOException("no luck"); }
    }

    [Fact]
    public void Threads_that_ask_at_once_share_one_instance_until_everything_is_reset()
    {
        Shared.Made = 0;
        var found = new Shared[8];
        Parallel.For(0, found.Length, i => found[i] = Shared.Singleton);
        Assert.All(found, one => Assert.Same(found[0], one));
        Assert.Equal(1, Shared.Made);

        Singletons.Reset();
        Assert.NotSame(found[0], Shared.Singleton);
    }

    [Fact]
    public void A_constructor_has_to_be_private_and_one_that_fails_is_tried_again()
    {
        Assert.Equal("class must contain a private constructor",
            Assert.Throws<InvalidOperationException>(() => Open.Singleton).Message);

        Fragile.Broken = true;
        Assert.Throws<IOException>(() => Fragile.Singleton);
        Fragile.Broken = false;
        Assert.NotNull(Fragile.Singleton);
    }

    private sealed class Named(string name, Action<List<string>>? execute = null) : State<List<string>>
    {
        public override void Enter(List<string> log) => log.Add($"+{name}");
        public override void Execute(List<string> log) { log.Add(name); execute?.Invoke(log); }
        public override void Exit(List<string> log) => log.Add($"-{name}");
    }

    [Fact]
    public void A_change_by_the_global_state_counts_in_the_same_tick()
    {
        List<string> log = [];
        var machine = new StateMachine<List<string>>(log);
        var rest = new Named("rest");
        var fall = new Named("fall");
        machine.SetCurrentState(rest);
        // The global state executes before the current one, so fall is entered and executed within
        // the same SMUpdate and rest is left without having been executed. The condition keeps the
        // change from being repeated.
        machine.SetGlobalStateState(new Named("global", _ => { if (machine.CurrentState() == rest) machine.ChangeState(fall); }));
        machine.SMUpdate();
        Assert.Equal(["+rest", "+global", "global", "-rest", "+fall", "fall"], log);
        Assert.Same(rest, machine.PreviousState());
        Assert.Same(log, fall.Target);

        log.Clear();
        // A change to the state that is already current leaves and enters it again, and it becomes
        // its own predecessor.
        machine.ChangeState(fall);
        Assert.Equal(["-fall", "+fall"], log);
        Assert.Same(fall, machine.PreviousState());
    }

    [Fact]
    public void Without_a_state_to_go_to_a_machine_stays_where_it_is()
    {
        var machine = new StateMachine<List<string>>([]);
        machine.SMUpdate();
        machine.RevertToPreviousState();
        Assert.Null(machine.CurrentState());
        Assert.Contains("can't find this state", ReadLog(LogLevel.Error));
    }

    [Fact]
    public void Scheduled_actions_run_at_their_tick_in_order_and_one_that_fails_ends_alone()
    {
        var scheduler = FrameScheduler.Instance();
        List<string> log = [];
        scheduler.add(0, () => log.Add("at once"));
        scheduler.add(2, () => log.Add("second"));
        scheduler.add(1, () => throw new InvalidOperationException("bad"));
        // A delay counts from the tick in which the action is added: the inner one, added at tick
        // 1 with a delay of 1, is due at tick 2, behind the one registered earlier for that tick.
        scheduler.add(1, () => { log.Add("first"); scheduler.add(1, () => log.Add("second, later")); });
        Assert.Equal(["at once"], log);
        scheduler.update();
        Assert.Equal(["at once", "first"], log);
        scheduler.update();
        scheduler.update();
        Assert.Equal(["at once", "first", "second", "second, later"], log);

        scheduler.add(1, () => log.Add("forgotten"));
        scheduler.clear();
        scheduler.add(1, () => log.Add("new level"));
        scheduler.update();
        Assert.Equal("new level", log[^1]);
        Assert.DoesNotContain("forgotten", log);
    }
}
