/*
 * Picks and carries out the random deeds of a player without a plan. Act draws one kind of deed,
 * and its helpers choose a place, a button or a move and hand the work to Do, which notes the deed
 * in _lately, runs it and steps the game once. Report prints that queue with a fault, so a deed
 * that bypasses Do would be missing there. Chance comes from _chance, and _used remembers how
 * often each button was chosen.
 */
using System.Numerics;

namespace Bot;

// What he does: mostly he touches what he has seldom touched.
public sealed partial class Taps
{
    private void Act()
    {
        switch (_chance.Next(100))
        {
            case < 4: Do("waits", () => Grove.Wait(_chance.NextDouble() * 5)); break;
            case < 5: Do("thinks", () => Grove.Think(_chance.Next(_chance.Next(5) == 0 ? 200_000 : 3600))); break;
            case < 6: Interrupt(); break;
            case < 14: Wander(); break;
            // Of a hundred draws, 14 to 49 move a fruit, but only while the board has moves to
            // offer; otherwise they fall through to Press, which then gets 86 of the hundred
            // instead of 50.
            case < 50 when Moves() is { Count: > 0 } moves: Swap(_player.Choose(moves)); break;
            default: Press(); break;
        }
        // Two times in three he pauses, for 0.375 seconds in the mean, since the product of two
        // chances is mostly small. Otherwise the next deed follows after the single step in Do.
        if (_chance.Next(3) > 0) Grove.Wait(_chance.NextDouble() * _chance.NextDouble() * 1.5);
    }

    private void Interrupt()
    {
        switch (_chance.Next(8))
        {
            case 0: Do("ends the program", () => Restart(_grove.Kill)); break;
            case 1: Do("closes the game", () => Restart(_grove.Close)); break;
            case 2: Do("loses the mouse", Pointer.Lose); break;
            case 3:
                Do("minimises the window", () =>
                {
                    Application.Pause(true);
                    Grove.Think(_chance.Next(10_000));
                    Application.Pause(false);
                });
                break;
            // Four of the eight draws end here. The silence lasts until this deed is drawn again
            // or PlayOn ends it.
            default: Do("hears nothing, or again, from the neighbours", () => _grove.IsSilent = !_grove.IsSilent); break;
        }
    }

    // What he owned a second after his last deed is on the disk.
    private void Restart(Action end)
    {
        Grove.Wait(1.5);
        Store.Player.Finish();
        var before = Ledger.Owned(Store.Player);
        DateTime now = Clock.UtcNow;
        // At the login scene nothing is compared: with the list empty, the loop below has no work.
        if (World.SceneName == Global.LOGIN_SCENE_NAME) before.Clear();
        end();
        _grove.Open(now.AddSeconds(5));
        var after = Ledger.Owned(Store.Player);
        foreach (var (key, text) in before)
            if (end == _grove.Kill && after[key] != text) Report($"a new start has changed {key} from {text} to {after[key]}");
    }

    private void Wander()
    {
        Vector2 from = Anywhere(), to = Anywhere();
        switch (_chance.Next(3))
        {
            case 0: Do($"taps at {from}", () => Touch(from)); break;
            case 1: Do($"turns the wheel at {from}", () => Pointer.Scroll(from, _chance.Next(-5, 6))); break;
            default: Do($"drags from {from} to {to}", () => Finger.Drag(from, to)); break;
        }
    }

    private void Press()
    {
        var reach = Finger.Reach();
        if (reach.Count == 0)
        {
            Wander();
            return;
        }
        // Choose counts the button as used even when the deed turns out to be a drag or a hold.
        var (call, node) = Choose(reach);
        Vector2 place = Finger.PlaceOf(node);
        switch (_chance.Next(12))
        {
            case 0:
                Do($"taps {call} twice in a frame", () =>
                {
                    Click(place);
                    Click(place);
                });
                break;
            // The pattern fits whatever Choose returns; it is there to draw a second button, which
            // may be the same as the first. The guard runs only for a drawn 1 or 2, so other deeds
            // do not raise the count of a second button.
            case 1 or 2 when Choose(reach) is var (other, second):
                Do($"taps {call} and {other} in one frame", () =>
                {
                    Click(place);
                    Click(Finger.PlaceOf(second));
                });
                break;
            case 3 when Choose(reach) is var (other, second):
                Do($"holds {call} and {other} with two fingers", () =>
                {
                    Pointer.Down(place);
                    Pointer.Down(Finger.PlaceOf(second), 1);
                    // Both fingers go down in one frame and stay for this step, so the game sees
                    // them together before either is lifted.
                    Grove.Step();
                    Pointer.Up(place);
                    Pointer.Up(Finger.PlaceOf(second), 1);
                });
                break;
            case 4: Do($"drags {call}", () => Finger.Drag(place, Anywhere())); break;
            default: Do($"taps {call}", () => Touch(place)); break;
        }
    }

    private void Swap(Move move) =>
        Do("moves a fruit", () =>
            Finger.Drag(Common.getPiecePosition(move.From.x, move.From.y), Common.getPiecePosition(move.To.x, move.To.y)));

    private static List<Move> Moves() =>
        World.SceneName == Global.GAME_SCENE_NAME && Scene.Singleton.IsLoadingEnd()
            && Scene.Singleton.logicMain?.GetFSM().CurrentState() is MainState_Idle ? Move.All() : [];

    // What he has seldom touched draws him.
    private (string Call, Node Node) Choose(List<(string Call, Node Node)> reach)
    {
        // Each button draws a random time whose mean is 1 + its uses, and the shortest wins, so
        // its chance is in proportion to 1 / (1 + uses). Of two buttons, one new and one used
        // three times, the new one wins four times in five. NextDouble stays below 1, which keeps
        // the logarithm finite. The list must not be empty, as MinBy would throw; Press sees to
        // that.
        var chosen = reach.MinBy(found => (1 + _used.GetValueOrDefault(found.Call)) * -Math.Log(1 - _chance.NextDouble()));
        _used[chosen.Call] = _used.GetValueOrDefault(chosen.Call) + 1;
        return chosen;
    }

    private Vector2 Anywhere() => new(_chance.Next((int)Camera.Area.X), _chance.Next((int)Camera.Area.Y));

    private static void Click(Vector2 place)
    {
        Pointer.Down(place);
        Pointer.Up(place);
    }

    private void Touch(Vector2 place)
    {
        Pointer.Down(place);
        // One touch in ten is held for Clock.Rate steps, the others for none to two. With none,
        // finger down and up fall into the same frame, as in Click.
        for (int held = _chance.Next(10) == 0 ? Clock.Rate : _chance.Next(3); held > 0; held--) Grove.Step();
        Pointer.Up(place);
    }

    private void Do(string what, Action deed)
    {
        // The name goes in before the deed runs, so that a fault raised during the deed already
        // lists it.
        _lately.Enqueue(what);
        if (_lately.Count > Lately) _lately.Dequeue();
        deed();
        Grove.Step();
    }
}
