/*
 * Takes the measurements in a fixed order and checks each figure against an upper limit.
 * MeasureStart and MeasureRest time child processes; the others share this process, its one World
 * and the display, so each begins from what the one before left behind: MeasureScene, for example,
 * needs the board that MeasureLevel opened. StepTo brings the game to a state, Time and Median
 * turn repeated steps into a figure, and Tell prints it and remembers a miss in _short, which Run
 * returns negated.
 */
using System.Diagnostics;
using ClientCore;
using Host;

namespace App;

/// <summary>Measures what the game has to reach and prints a line for each figure.</summary>
internal sealed partial class Benchmark(Display display)
{
    private const int Frames = 600;

    /// <summary>
    /// Tell only ever sets it, so one miss decides the result whatever follows.
    /// </summary>
    private bool _short;

    /// <summary>Goes through all figures; false when one falls short.</summary>
    public bool Run()
    {
        MeasureStart();
        MeasureRest();
        // Holds for this process only; the runs timed before it had processes of their own.
        TutorialMain.TutorialFlag = false;
        MeasureLoading();
        MeasureLevel();
        MeasureScene();
        MeasureRace();
        MeasureMap();
        MeasureFriends();
        MeasureGarden();
        return !_short;
    }

    private void MeasureLoading()
    {
        Node window = Template.Make("three hundred", node =>
        {
            // Counts from 1 because the root is a node too: 299 children and the root make 300.
            for (int i = 1; i < 300; i++) new Node($"{i}", node).Add<Picture>();
        }).Node;
        Tell("a window of 300 nodes is copied, ms", Best(() => window.Copy().Destroy()), 2);
        Tell("all tables are read, ms", Best(() => TableDB.Singleton.LoadTables()), 150);
    }

    private void MeasureLevel()
    {
        Start.Open(Options.Read(["--level", "1", "--seed", "1"]));
        StepTo(HasBoard);
        for (int i = 0; i < 300; i++) World.Step();
        // Made once, since naming Frame inside the loop would allocate a delegate each time,
        // between the two readings of the byte counter, and the limit for bytes is 0.
        Action frame = Frame, repeat = display.Repeat;
        for (int i = 0; i < 60; i++) frame();

        double[] frames = new double[Frames], bare = new double[Frames], bytes = new double[Frames];
        for (int i = 0; i < Frames; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            frames[i] = Time(frame);
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            bare[i] = Time(repeat);
        }
        double median = Median(frames), cost = Median(bare);
        Console.WriteLine($"The level screen takes {median:0.00} ms, bare {cost:0.00} ms.");
        Tell("level screen, median / bare cost", median / cost, 2);
        // Of 600 sorted times this takes index 594, so the five slowest do not count.
        Tell("level screen, 99th percentile / bare cost", frames.Order().ElementAt(Frames * 99 / 100) / cost, 4);
        Tell("draw calls of the level screen", display.DrawCalls, 40);
        // The median is 0 as long as at least 301 of the 600 frames allocate nothing.
        Tell("bytes allocated in a frame, board at rest", Median(bytes), 0);
    }

    private void MeasureScene()
    {
        // Kept before the change, because HasBoard alone could be true at once for the board that
        // still stands.
        Node old = World.Find("board")!;
        Scene.Singleton.EnterLevel(2);
        Tell("EnterScene to the next board's picture, s", Time(() => StepTo(() => !old.Alive && HasBoard())) / 1000, 0.3);
    }

    /// <summary>Chases the beast of the new year from map to map: each one is built while the last one leaves.</summary>
    private void MeasureRace()
    {
        const int scroll = 150;
        Scene.Singleton.EnterLevel(13001);
        StepTo(() => HasBoard() && GridManager.Instance() is { touchLock: false });
        List<double> updates = [], frames = [];
        for (int map = 0; map < 5; map++)
        {
            for (int hits = 0; hits < 50; hits++) ((WeeklyMatchNewyear)GridManager.Instance().weeklyMatch).addFireCount();
            GridManager.Instance().getMain().GetFSM().ChangeState(MainState_Idle.Instance());
            for (int i = 0; i < scroll; i++)
            {
                updates.Add(Time(World.Step));
                frames.Add(updates[^1] + Time(display.DrawChanges));
            }
        }
        Tell("a race scrolls to its next map, longest update, ms", updates.Max(), 16);
        Tell("a race scrolls, update and picture, ms", Median(frames), 16.7);
    }

    /// <summary>
    /// Eight pets round the largest house, against a level that their owner plays. By turns: the machine is not always
    /// as quick.
    /// </summary>
    private void MeasureGarden()
    {
        const int turns = 9;
        foreach (TablePet pet in TableDB.Singleton.PetTable.Rows.Take(8))
        {
            GameRecord.Pets.obtainPet(pet.m_ID);
            GameRecord.Pets.setPetOn(pet.m_ID);
        }
        GameRecord.User.homelandLevel = TableDB.Singleton.HomelandTable.RowCount();
        var costs = new double[turns];
        for (int i = 0; i < turns; i++)
        {
            Scene.Singleton.EnterLevel(60);
            StepTo(HasBoard);
            double level = MedianFrame();
            EnterMap();
            GameHomeland.Open(UIManager.Singleton.GetWindow(UIWindowType.UI_MAIN_TOP));
            // Both medians come from the same turn, so a ratio of at most 1 means that the garden
            // costs no more than the level.
            costs[i] = MedianFrame() / level;
        }
        Tell("garden with eight pets / level 60", Median(costs), 1);
    }

    // Once everything has come to rest.
    private double MedianFrame()
    {
        for (int i = 0; i < 400; i++) World.Step();
        return Median([.. Enumerable.Range(0, Frames / 4).Select(_ => Time(Frame))]);
    }

    private void EnterMap()
    {
        Scene.Singleton.EnterMap();
        StepTo(() => !Scene.IsLoading() && UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP) != null && Pointer.On);
    }

    /// <summary>
    /// False for a missing board as well as for one that has no pieces yet.
    /// </summary>
    private static bool HasBoard() => World.Find("board/pieces") is { Children.Count: > 0 };

    /// <summary>Plays as fast as it can until something is there, and draws it.</summary>
    private void StepTo(Func<bool> there)
    {
        // Gives up after 3000 steps without a word and draws all the same; what is there already
        // costs no step.
        for (int i = 0; i < 3000 && !there(); i++) World.Step();
        display.DrawNow();
    }

    private void Frame()
    {
        World.Step();
        display.DrawNow();
    }

    private static double Time(Action action)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// With an even count it takes the upper of the two middle values: index 300 of 600. An empty
    /// collection raises an exception.
    /// </summary>
    private static double Median(IReadOnlyCollection<double> values) => values.Order().ElementAt(values.Count / 2);

    /// <summary>The quickest of several times: what it costs when nothing comes between.</summary>
    private static double Best(Action action) => Enumerable.Range(0, 30).Min(_ => Time(action));

    private void Tell(string name, double value, double limit)
    {
        // A value equal to the limit passes; NaN compares false and so counts as short.
        bool ok = value <= limit;
        _short |= !ok;
        Console.WriteLine($"{name,-44} {value,8:0.##}   at most {limit,-5:0.##} {(ok ? "ok" : "short")}");
    }
}
