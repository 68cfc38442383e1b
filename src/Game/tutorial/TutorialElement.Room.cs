namespace ClientCore;

// What is to be seen during a step, and the places that leave it free.
public sealed partial class TutorialElement
{
    private const float FrameMatters = 20, SpeechMatters = 5;

    /// <summary>Where "Skip" can stand, the usual corner first; map and garden have a bar along their lower edge.</summary>
    private static readonly Vector3[] Corners =
        [new(178, 521, 0), new(262, -530, 0), new(262, -300, 0), new(-262, -530, 0), new(-262, 521, 0)];

    /// <summary>From the feet of the lion to his mane.</summary>
    private static readonly Bounds LionSize = new(new(-74, -4), new(74, 196));

    private Room _room = null!;

    // The window that the step speaks of.
    private WWindow? stage => _thing?.GetAbove<WWindow>() ?? GameWindow.Current;

    private static Bounds Screen => new(new(-320, -568), new(320, 568));

    // The frame, the lion with his words, and all words and buttons of the window that he speaks of.
    private void lookRound()
    {
        _room = new(Screen);
        foreach (Node hole in (ReadOnlySpan<Node>)[mask1, mask2])
            if (mask1.Active && hole.Active) _room.Take(frameOf(hole), FrameMatters);
        if (tutorialTable.m_IsHint == 1)
        {
            if (bubble.Node.Active) _room.Take(speech(bubble.Node, bubble.Rect.Min, bubble.Rect.Max), SpeechMatters);
            if (tiger.Active)
                _room.Take(speech(tiger, LionSize.Min * tiger.Scale.Y, LionSize.Max * tiger.Scale.Y), SpeechMatters);
        }
        if (stage is { } window)
        {
            foreach (Label label in window.Node.GetAll<Label>())
                if (label.Node.ActiveInHierarchy && label.Text != "") _room.Take(textOf(label));
            foreach (Button button in window.Node.GetAll<Button>())
                if (button.Running && button.Node.Rect is { } rect) _room.Take(boxOf(button.Node, rect.Min, rect.Max));
        }

        // He hops in: what counts is where he will stand.
        Bounds speech(Node part, Vector2 min, Vector2 max)
        {
            Vector3 place = hint.LocalPosition + part.LocalPosition * hint.Scale;
            Vector2 centre = new(place.X, place.Y);
            return new(centre + min * hint.Scale.X, centre + max * hint.Scale.X);
        }
    }

    private void placeSkip()
    {
        skip.Active = !IsAside;
        Vector2 half = skip.Rect!.Size / 2;
        skip.LocalPosition = Corners.MinBy(corner => _room.Hidden(new(flat(corner) - half, flat(corner) + half)));
    }

    private Bounds textOf(Label label)
    {
        Vector2 size = label.TextSize, middle = (label.Rect.Min + label.Rect.Max) / 2;
        float x = label.Align switch
        {
            TextAlign.Left => label.Rect.Min.X + size.X / 2,
            TextAlign.Right => label.Rect.Max.X - size.X / 2,
            _ => middle.X,
        };
        return boxOf(label.Node, new Vector2(x, middle.Y) - size / 2, new Vector2(x, middle.Y) + size / 2);
    }

    private Bounds frameOf(Node hole) => boxOf(hole, hole.Rect!.Min, hole.Rect.Max);

    private Bounds boxOf(Node node, Vector2 min, Vector2 max)
    {
        Vector2 one = flat(Node.ToLocal(node.ToWorld(new(min, 0)))), other = flat(Node.ToLocal(node.ToWorld(new(max, 0))));
        return new(Vector2.Min(one, other), Vector2.Max(one, other));
    }

    private static Vector2 flat(Vector3 place) => new(place.X, place.Y);
}
