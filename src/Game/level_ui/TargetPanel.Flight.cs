namespace ClientCore;

// Wanted pieces fly from the board to the panel.
public abstract partial class TargetPanel
{
    // World units a second, and turns a second, on the way.
    private const float Speed = 7, Turns = 2;

    private const float Edge = 4.6f * Constants.gap;

    // Those that are in the air.
    private readonly List<Node> _pieceAnimations = [];

    /// <summary>Something that was picked is still on its way here.</summary>
    public bool isReceiving => _pieceAnimations.Count > 0;

    /// <summary>Sends a copy of a counted piece to a place on the panel, as that piece or as something else.</summary>
    /// <param name="landed">Runs when it is there; at once for a piece that shows nothing.</param>
    protected void fly(BasePiece piece, string template, Node target, Action landed, PictureFrame? look = null)
    {
        if (piece.m_piece is not { } origin
            || PrefabPoolManager.Singleton.SpawnObject(template, PREFAB_TYPE.PIECE, 1) is not { } copy)
        {
            landed();
            return;
        }
        _pieceAnimations.Add(copy);
        copy.Position = origin.Position with { Z = -1 };
        BoardScene.Lift(copy);
        var sprite = copy.Get<Sprite>();
        var ownLook = sprite?.Frame;
        if (look != null && sprite != null) sprite.Frame = look;

        var start = Common.getPiecePosition(piece.x, piece.y) + new Vector3(0.3f, 0, -1);
        Tween.Delay(copy, piece.delayCrushTime, () =>
        {
            copy.Scale = new(0.8f, 0.8f, 1);
            Tween.Move(copy, start, 0.1f).Then(() => Follow(copy, target, () =>
            {
                if (sprite != null) sprite.Frame = ownLook;
                GiveBack(copy);
                landed();
            }));
        });
    }

    /// <summary>A picture on the panel takes note of what has landed on it.</summary>
    protected static void pulse(Node holder, Node picture)
    {
        if (Tween.IsMoving(holder) || Tween.IsMoving(picture)) return;
        Tween.Scale(holder, new(1.4f, 1.4f, 1), 0.3f, Ease.InQuad).Loop(1, thereAndBack: true);
        Tween.Scale(picture, new(1.2f, 1.2f, 1), 0.3f, Ease.InQuad).Loop(1, thereAndBack: true);
    }

    /// <summary>A number beats from now on: nearly done.</summary>
    protected static void beat(Node number) =>
        Tween.Scale(number, new(1.4f, 1.4f, 1), 0.25f, Ease.OutQuad).Loop(thereAndBack: true);

    private static void Follow(Node copy, Node target, Action done)
    {
        var path = PathTo(copy.Position, target.Position with { Z = -1 });
        float time = path.Length / Speed;
        var trail = EffectManager.playPieceCollectFollowEffect(copy);
        Tween.Scale(copy, new(0.5f, 0.5f, 1), time, Ease.InQuad);
        Tween.Turn(copy, Turns * 360 * time, time);
        Tween.Follow(copy, path, time, Ease.OutQuad).Then(() =>
        {
            PrefabPoolManager.Singleton.DespawnObject(trail, PREFAB_TYPE.EFFECT);
            EffectManager.playPieceCollectedEffect(copy.Position);
            done();
        });
    }

    // Out to the right of both ends, so that it is seen on its way up, but not out of the window.
    private static Bezier PathTo(Vector3 from, Vector3 to)
    {
        float side = Math.Min(Math.Max(from.X, to.X) + 1.5f * Constants.gap, Edge);
        return new(from, new(side, from.Y + Constants.gap, -1), new(side, Math.Min(to.Y, from.Y + 8 * Constants.gap), -1), to);
    }

    private void GiveBack(Node copy)
    {
        _pieceAnimations.Remove(copy);
        PrefabPoolManager.Singleton.DespawnObject(copy, PREFAB_TYPE.PIECE);
    }

    protected override void OnDestroy()
    {
        if (goals != null) goals.Counted -= updateOrder;
        foreach (var copy in _pieceAnimations.ToArray()) GiveBack(copy);
    }
}
