namespace ClientCore;

public static partial class Common
{
    /// <summary>Shakes an object from side to side about the place where it belongs.</summary>
    public static void shakeGameObject(Node? obj, Vector3 originPos, float distence, float time, int repeat)
    {
        if (!obj.Exists()) return;
        // Pieces that shake together start out of step, each place always after the same time: the board waits for them.
        float delay = obj.Position == originPos ? MathF.Abs(originPos.X * 7 + originPos.Y * 4) % 0.18f : 0;
        Tween.Move(obj, originPos + new Vector3(distence, 0, 0), time, delay: delay).Then(() =>
        {
            if (repeat < 1) Tween.Move(obj, originPos, time);
            else shakeGameObject(obj, originPos, -distence, time, repeat - 1);
        });
    }

    /// <summary>Pulses an object between a scale and its own; does nothing while something else moves it.</summary>
    public static void scaleGameObjectMoveHelper(Node? obj, Vector3 scale, float time, int counter, int stop_counter)
    {
        if (!obj.Exists() || Tween.IsMoving(obj)) return;
        Tween.Scale(obj, counter % 2 == 1 ? Vector3.One : scale, time).Then(() =>
        {
            if (counter + 1 < stop_counter) scaleGameObjectMoveHelper(obj, scale, time, counter + 1, stop_counter);
        });
    }

    /// <summary>Changes how large a piece looks. Other than with a tween of its object, it may fall meanwhile.</summary>
    public static void resize(BasePiece piece, float from, float to, float seconds, Ease ease, float delay = 0)
    {
        if (piece.m_piece is not { } node || node.Get<Piece>() is not { } owner) return;
        // What begins at once has its first size in the picture of this tick.
        if (delay <= 0) node.Scale = new(from, from, 1);
        Tween.Value(owner, from, to, seconds, size => { if (!piece.isCrushing) node.Scale = new(size, size, 1); }, ease, delay);
    }

    /// <summary>
    /// A word slams onto the screen from four times its size. It swings in proportion: a plain
    /// swing would pass through nothing.
    /// </summary>
    public static void slam(Node word) =>
        Tween.Value(word, 1, 0, 0.4f, share => word.Scale = new(MathF.Pow(4, share), MathF.Pow(4, share), 1), Ease.OutElastic);
}
