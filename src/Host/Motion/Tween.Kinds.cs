using System.Numerics;

namespace Host;

public sealed partial class Tween
{
    /// <summary>Moves a node to a place in the world.</summary>
    public static Tween Move(Node node, Vector3 to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        new(node, new Vector(() => node.Position, to, place => node.Position = place), seconds, ease, delay);

    /// <summary>Moves a node to a place below its parent.</summary>
    public static Tween MoveLocal(Node node, Vector3 to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        new(node, new Vector(() => node.LocalPosition, to, place => node.LocalPosition = place), seconds, ease, delay);

    /// <summary>Moves along one axis of the parent only.</summary>
    public static Tween MoveLocalX(Node node, float to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        new(node, new Number(() => node.LocalPosition.X, to, x => node.LocalPosition = node.LocalPosition with { X = x }),
            seconds, ease, delay);

    public static Tween MoveLocalY(Node node, float to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        new(node, new Number(() => node.LocalPosition.Y, to, y => node.LocalPosition = node.LocalPosition with { Y = y }),
            seconds, ease, delay);

    /// <summary>Moves through the world along a curve.</summary>
    public static Tween Follow(Node node, Bezier path, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        new(node, new Path(path, place => node.Position = place), seconds, ease, delay);

    public static Tween Scale(Node node, Vector3 to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        new(node, new Vector(() => node.Scale, to, scale => node.Scale = scale), seconds, ease, delay);

    /// <summary>Turns about z to an angle in plain degrees: five turns are five turns.</summary>
    public static Tween Turn(Node node, float to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        new(node, new Number(() => node.Angle, to, angle => node.Angle = angle), seconds, ease, delay);

    /// <summary>Fades a node, with all below it, to an opacity.</summary>
    public static Tween Fade(Node node, float to, float seconds, Ease ease = Ease.Linear, float delay = 0) =>
        new(node, new Number(() => node.Alpha, to, alpha => node.Alpha = alpha), seconds, ease, delay);

    /// <summary>Runs a number from one value to another.</summary>
    public static Tween Value(ILife owner, float from, float to, float seconds, Action<float> set, Ease ease = Ease.Linear,
        float delay = 0) =>
        new(owner, new Number(() => from, to, set), seconds, ease, delay);

    /// <summary>Calls back after some game time, unless its owner has ended by then.</summary>
    public static Tween Delay(ILife owner, float seconds, Action action) =>
        new Tween(owner, new Nothing(), seconds, Ease.Linear, 0).Then(action);
}
