using System.Text.Json;

namespace ClientCore;

/// <summary>
/// What the level was before each click, for the keys that take a step back (Ctrl+Z) and forth (Ctrl+Y). Another level
/// begins a new history; a save is no step.
/// </summary>
public sealed class EditorHistory(EditorMain main)
{
    private const int Most = 500;

    private readonly List<string> states = [];
    private int now;
    // The last state came from typing: what is typed on changes it, and is no step of its own.
    private bool isTyped;
    // The fields take their letters after this has looked.
    private bool wasTyping;

    /// <summary>The level is only looked at: what a save would fill in stays open.</summary>
    public bool isLooking { get; private set; }

    public void begin()
    {
        states.Clear();
        now = 0;
        note();
    }

    /// <summary>Keeps the level as it is now, if that is new; a level with a mistyped number is none to go back to.</summary>
    public bool note(bool typed = false)
    {
        bool goesOn = typed && isTyped && now == states.Count - 1;
        isTyped &= typed;
        isLooking = true;
        main.module<EditorFileManager>().updateJsonFromModules();
        isLooking = false;
        if (LevelRules.Numbers(main.level).Any()) return false;
        string state = JsonSerializer.Serialize(main.level, LevelJson.Default.EditorModelLevel);
        if (now < states.Count && states[now] == state) return true;
        int kept = goesOn ? now : now + 1;
        if (kept < states.Count) states.RemoveRange(kept, states.Count - kept);
        states.Add(state);
        if (states.Count > Most) states.RemoveAt(0);
        now = states.Count - 1;
        isTyped = typed;
        return true;
    }

    /// <summary>Call it in every update.</summary>
    public void look()
    {
        if (wasTyping) note(typed: true);
        wasTyping = false;
        if (Pointer.WentDown || Pointer.WentUp) note();
        foreach (var stroke in Keys.Strokes)
            if (stroke.Control && (stroke.Key == Key.Y || stroke is { Key: Key.Z, Shift: true })) step(1);
            else if (stroke is { Control: true, Key: Key.Z }) step(-1);
            else wasTyping = true;
    }

    private void step(int by)
    {
        // What is only begun goes first, by itself.
        int wanted = note() && main.begun.Length == 0 || by > 0 ? now + by : now;
        if (wanted < 0 || wanted >= states.Count)
        {
            main.hints.tell(by < 0 ? "Nothing is left to take back" : "Nothing was taken back");
            return;
        }
        string again = wanted < now ? "Taken back. Ctrl+Y does it again" : "Taken back";
        now = wanted;
        main.popup?.close();
        main.module<EditorFileManager>().show(JsonSerializer.Deserialize(states[now], LevelJson.Default.EditorModelLevel)!);
        main.hints.tell(by < 0 ? again : "Done again");
    }
}
