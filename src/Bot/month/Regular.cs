using System.Numerics;

namespace Bot;

/// <summary>Somebody who comes every day: does what waits for him, and plays levels for the rest of his time.</summary>
public sealed class Regular(int seed)
{
    /// <summary>Seconds. Without a tap the feast after a level may last longer than a minute.</summary>
    private const int Patience = 180;
    private const int MostTries = 4;

    private readonly Player _player = new(Temper.Hasty, seed);
    private readonly Dictionary<Habit, int> _taps = [];
    private DateTime _end;
    private int _lesson, _tries;
    private Node? _seen;

    /// <summary>Hears what he is about to do.</summary>
    public Action<string>? Before { private get; init; }

    private static GridManager Board => GridManager.Instance();

    private static bool IsPlayersTurn =>
        World.SceneName == Global.GAME_SCENE_NAME && Scene.Singleton.IsLoadingEnd() && Scene.Singleton.logicMain is { } main
        && main.GetFSM().CurrentState() is MainState_Idle && !Board.touchLock && !Board.itemLock && !Board.targetManager.isEnd;

    /// <summary>A new visit, which lasts until then.</summary>
    public void Begin(DateTime end)
    {
        _end = end;
        _taps.Clear();
    }

    /// <summary>Plays on, wherever the game is.</summary>
    public void Play()
    {
        double idle = 0;
        while (Clock.UtcNow < _end)
        {
            if (idle > Patience) throw new StuckException($"{Clock.UtcNow:d MMMM HH:mm:ss} {Trouble}");
            if (Pointer.On && !Scene.IsLoading() && Act()) idle = 0;
            else
            {
                Grove.Wait(0.1);
                idle += 0.1;
            }
        }
    }

    private static string Trouble => Scene.Singleton.logicMain is { } main && !Pointer.On
        ? $"level {GameRecord.User.level} stands still in {main.GetFSM().CurrentState()?.GetType().Name}: {Inspector.Busy()}"
        : $"there is nothing to do in {World.SceneName}, input {Pointer.On}; in reach: "
            + string.Join(' ', Finger.Reach().Select(found => found.Call));

    private bool Act()
    {
        if (Pupil.Step is not 0 and var step)
        {
            Learn(step);
            return true;
        }
        if (IsPlayersTurn && TryMove()) return true;
        var reach = Finger.Reach();
        return FollowHabit(reach) || Close(reach) || Scroll();
    }

    private bool FollowHabit(List<(string Call, Node Node)> reach)
    {
        foreach (Habit habit in Habits.All)
        {
            if (_taps.GetValueOrDefault(habit) >= habit.Most) continue;
            Node? wanted = habit.Where?.Invoke();
            var found = reach.Find(known => wanted != null ? known.Node.IsBelow(wanted) : known.Call == habit.Call);
            if (found.Node == null || !habit.When()) continue;
            _taps[habit] = _taps.GetValueOrDefault(habit) + 1;
            Tap(found);
            return true;
        }
        return false;
    }

    // Whatever else has opened; but first he looks what happens there.
    private bool Close(List<(string Call, Node Node)> reach)
    {
        var back = reach.Find(known => known.Call.EndsWith(".ToBack") || known.Call.EndsWith(".OnRead")
            || known.Call.EndsWith(".onCloseClick"));
        if (back.Node == null) return false;
        if (_seen != back.Node)
        {
            _seen = back.Node;
            Grove.Wait(1.5);
        }
        else
        {
            _seen = null;
            Tap(back);
        }
        return true;
    }

    // The next level lies elsewhere on the map.
    private static bool Scroll()
    {
        if (UIManager.Singleton.GetWindow<BigMap>(UIWindowType.UI_BIG_MAP) is not { } map) return false;
        float way = BigMap.getLevelDeltaPos(Habits.Level) + map.warpContent.content!.Offset.Y;
        if (MathF.Abs(way) < 100) return false;
        Finger.Drag(new Vector2(320, 568 + Math.Clamp(way / 2, -250, 250)),
            new Vector2(320, 568 - Math.Clamp(way / 2, -250, 250)));
        Grove.Wait(1);
        return true;
    }

    // What cannot be done after some tries is skipped.
    private void Learn(int step)
    {
        if (step != _lesson) (_lesson, _tries) = (step, 0);
        Before?.Invoke($"step {step} of a lesson");
        if (++_tries <= MostTries) Pupil.Follow();
        else
        {
            Log.Error($"Step {step} of a lesson cannot be done: in front stands {Pupil.Obstacle}");
            Finger.Tap("TutorialElement.Skip");
        }
        Grove.Wait(1);
    }

    private void Tap((string Call, Node Node) button)
    {
        Before?.Invoke(button.Call);
        Finger.Tap(button.Node);
        // So long he reads what has come up: a price hears nobody who taps on.
        Grove.Wait(0.9);
    }

    // False when a window lies over the board.
    private bool TryMove()
    {
        var moves = Move.All();
        if (moves.Count == 0 || Camera.Main == null) return false;
        Move move = _player.Choose(moves);
        Vector3 from = Common.getPiecePosition(move.From.x, move.From.y);
        if (Pointer.Hit(Camera.Main.ToScreen(from))?.GetAbove<PieceTouch>() == null) return false;
        if (Inspector.Look() is { } fault) Log.Error($"Level {Board.getLevelConfig().levelname}: {fault}");
        Grove.Think(3);
        Before?.Invoke("a move");
        Finger.Drag(from, Common.getPiecePosition(move.To.x, move.To.y));
        return true;
    }
}
