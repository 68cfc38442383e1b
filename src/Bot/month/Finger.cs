/*
 * Plays the part of a hand: finds buttons and toggles in the tree of nodes and sends pointer
 * events to the screen. Reach collects what can be tapped, Find and Tap choose from it by the name
 * of the call, and PlaceOf turns a node into the point to touch. Taps and drags run frames of the
 * game through Grove, so the scene may have changed when they return, and nodes found before may
 * be out of date.
 */
using System.Numerics;

namespace Bot;

/// <summary>Taps what can be seen and reached.</summary>
public static class Finger
{
    /// <summary>
    /// Everything that a tap would reach now, the topmost first, by the window and what it calls: "GamePrepare.onPlayClick".
    /// </summary>
    public static List<(string Call, Node Node)> Reach()
    {
        List<(string, Node)> found = [];
        foreach (Node root in World.TopNodes) Collect(root, found);
        return found;
    }

    /// <summary>The first of these calls that a tap would reach.</summary>
    public static (string Call, Node Node)? Find(params ReadOnlySpan<string> calls)
    {
        var reach = Reach();
        // The order of the calls decides first, the order on the screen only among equal calls.
        foreach (string call in calls)
            foreach (var known in reach)
                if (known.Call == call) return known;
        return null;
    }

    /// <summary>Taps what calls this; false when it can't be reached.</summary>
    public static bool Tap(string call)
    {
        if (Find(call) is not { } found) return false;
        Tap(found.Node);
        return true;
    }

    public static void Tap(Node node)
    {
        // The place is taken once, so press and release hit the same point even if the node moves
        // meanwhile.
        Vector2 place = PlaceOf(node);
        Pointer.Down(place);
        Grove.Wait(0.05);
        Pointer.Up(place);
        Grove.Wait(0.05);
    }

    public static void Drag(Vector3 from, Vector3 to) => Drag(Camera.Active[^1].ToScreen(from), Camera.Active[^1].ToScreen(to));

    public static void Drag(Vector2 from, Vector2 to)
    {
        Pointer.Down(from);
        Grove.Step();
        // Each part of the way gets its own frame, so the game sees a movement and not a jump.
        foreach (float share in (ReadOnlySpan<float>)[0.25f, 0.5f, 0.75f, 1])
        {
            Pointer.Move(Vector2.Lerp(from, to, share));
            Grove.Step();
        }
        // What was dragged does not fly on.
        Grove.Wait(0.1);
        Pointer.Up(to);
        Grove.Step();
    }

    private static void Collect(Node node, List<(string, Node)> found)
    {
        if (!node.Active) return;
        // Children come before their parent.
        foreach (Node child in node.Children) Collect(child, found);
        if (CallOf(node) is { } call && IsInReach(node)) found.Add((call, node));
    }

    private static string? CallOf(Node node)
    {
        LayoutCall? call;
        // A toggle that is already on is passed over.
        if (node.Get<Button>() is { Enabled: true } button) call = button.Click;
        else if (node.Get<Toggle>() is { Enabled: true, On: false } toggle) call = toggle.Change;
        else return null;
        // Without a call the window and the node give the name, with a slash instead of a dot.
        return call == null ? $"{node.GetAbove<WPanel>()?.GetType().Name}/{node.Name}" : $"{call.Target.GetType().Name}.{call}";
    }

    private static bool IsInReach(Node node)
    {
        Vector2 place = PlaceOf(node);
        // What is hit at the middle must belong to this node, so a covered button drops out, and
        // so does one where nothing is hit.
        return place.X > 0 && place.Y > 0 && place.X < Camera.Area.X && place.Y < Camera.Area.Y
            && Pointer.Hit(place)?.IsBelow(node) == true;
    }

    /// <summary>
    /// The last active camera that sees the node counts, or else simply the last one.
    /// </summary>
    public static Vector2 PlaceOf(Node node) =>
        (Camera.Active.LastOrDefault(camera => camera.Sees(node)) ?? Camera.Active[^1]).ToScreen(Middle(node));

    /// <summary>
    /// A Min of 10 and an Extent of 40 give 30, still in the node's own space until ToWorld.
    /// </summary>
    private static Vector3 Middle(Node node) =>
        node.Rect is { } rect ? node.ToWorld(new(rect.Min + rect.Extent / 2, 0)) : node.Position;
}
