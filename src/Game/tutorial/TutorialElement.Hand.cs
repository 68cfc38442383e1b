namespace ClientCore;

// The paw shows a tap or a swap from outside the frame, so that nothing lies on what it shows.
public sealed partial class TutorialElement
{
    /// <summary>How far the paw draws back for a tap, and for a push.</summary>
    private const float Tap = 18, Push = 34;

    private const float HalfCell = 36;

    /// <summary>What the paw covers below and to the right of its fingertip.</summary>
    private static readonly Bounds Paw = new(new(0, -74), new(70, 0));

    private static readonly Vector2[] Sides = [Vector2.UnitX, -Vector2.UnitY, -Vector2.UnitX, Vector2.UnitY];

    /// <summary>A way of the fingertip.</summary>
    /// <param name="Side">The paw lies to the right or left of the fingertip, 1 or -1, and above or below it.</param>
    private readonly record struct Gesture(Vector2 From, Vector2 To, Vector2 Side)
    {
        public Bounds At(Vector2 tip)
        {
            Vector2 one = Paw.Min * new Vector2(Side.X, -Side.Y), other = Paw.Max * new Vector2(Side.X, -Side.Y);
            return new(tip + Vector2.Min(one, other), tip + Vector2.Max(one, other));
        }
    }

    /// <summary>Whoever taps at the fingertip, at the edge of the frame, means what is in it.</summary>
    public override void OnClick(Touch touch)
    {
        if (touch.Hit == Node && highLightMask is { thing: { } thing, targetRectTransform3: null }
            && highLightMask.Shows(touch.World))
            thing.Get<IClick>()?.OnClick(touch);
        else base.OnClick(touch);
    }

    private void pointFromOutside()
    {
        if (highLightMask.targetRectTransform1 is { } hole) highLightMask.thing = buttonIn(hole);
        Gesture best = (TutorialMain.HasSwap(tutorialTable) ? swaps() : taps())
            .MinBy(way => _room.Hidden(way.At(way.From)) + _room.Hidden(way.At(way.To)));
        hand.Show(best.From, best.To, tutorialTable.m_HandSpeed, best.Side);
        _room.Take(best.At(best.To), SpeechMatters);
    }

    // What stands in the hole and can be tapped.
    private Node? buttonIn(Node hole) => stage?.Node.GetAll<IClick>().OfType<Component>()
        .Where(found => found is { Running: true } and not WWindow && highLightMask.Shows(found.Node.Position))
        .MinBy(found => Vector3.DistanceSquared(found.Node.Position, hole.Position))?.Node;

    // To the middle of each edge.
    private IEnumerable<Gesture> taps()
    {
        Vector2 middle = flat(mask1.LocalPosition), half = mask1.Rect!.Size / 2;
        return Sides.SelectMany(side => lie(middle + side * (half + new Vector2(Tap)), middle + side * half, side));
    }

    // Along the two fruits, or from behind where the other one stands in a line.
    private IEnumerable<Gesture> swaps()
    {
        int[] cells = tutorialTable.m_TargetPiecePosition;
        Vector2 from = flat(Node.ToLocal(Common.getPiecePosition(cells[0], cells[1])));
        Vector2 way = new(cells[2] - cells[0], cells[3] - cells[1]), across = new(way.Y, way.X), back = from - way * HalfCell;
        return
        [
            .. lie(from + across * HalfCell, from + across * HalfCell + way * 2 * HalfCell, across),
            .. lie(from - across * HalfCell, from - across * HalfCell + way * 2 * HalfCell, -across),
            .. lie(back - way * Push, back, -way),
            .. lie(from + across * HalfCell, from + across * HalfCell + way * Push, across),
            .. lie(from - across * HalfCell, from - across * HalfCell + way * Push, -across),
        ];
    }

    // The paw lies on that side of its fingertip, to the right or left of it, or above or below.
    private static Gesture[] lie(Vector2 from, Vector2 to, Vector2 side) => side.X != 0
        ? [new(from, to, new(MathF.Sign(side.X), -1)), new(from, to, new(MathF.Sign(side.X), 1))]
        : [new(from, to, new(1, MathF.Sign(side.Y))), new(from, to, new(-1, MathF.Sign(side.Y)))];
}
