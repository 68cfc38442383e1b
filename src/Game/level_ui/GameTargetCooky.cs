/*
 * Fills a jar biscuit by biscuit and empties it again at the win. Each collected piece flies to a
 * place in the jar, and its landing shows one of the biscuits hidden at the start. Once the goal
 * is complete, a routine tosses the visible biscuits to the bear's mouth, shrinks the jar and lets
 * him leave.
 */
using System.Collections;

namespace ClientCore;

/// <summary>The bear collects biscuits in a jar, and eats them all when the jar has what he wanted.</summary>
public sealed class GameTargetCooky : WalkingGuestPanel
{
    private const float Bite = 0.2f, High = 180;

    private static readonly Vector3 Mouth = new(0, 105, 0);

    /// <summary>Holds the biscuits in the jar; below the jar itself.</summary>
    [Layout] public Node m_CookieParent = null!;

    private Node jar => m_CookieParent.Parent!;

    protected override Moods moods { get; } =
        new("xiong_zhanli", "xiong_kaixin", "xiong_ele", "xiong_xiuxian", "xiong_jinzhang1", "xiong_jinzhang2");

    protected override Walk walk { get; } = new("xiong", "xiong_yidong", "xiong_tiaoshanglai", "xiong_tiaoxiaqu", 1.2f);

    protected override void initTarget()
    {
        base.initTarget();
        foreach (var cookie in m_CookieParent.Children) cookie.Active = false;
    }

    protected override void collect(BasePiece piece)
    {
        // Zero-based: with 20 wanted and 17 left, the piece aims at biscuit 2. The landing picks
        // its biscuit anew from Arrived.
        var place = cookie(goals.All - goals.Left - 1);
        fly(piece, Template, place, () =>
        {
            cookie(Arrived).Active = true;
            squash();
            land();
        });
    }

    protected override void complete() => StartRoutine(eatAll());

    // A full jar stays full, however many more come.
    private Node cookie(int number) => m_CookieParent.Children[Math.Clamp(number, 0, m_CookieParent.Children.Count - 1)];

    private void squash()
    {
        // A second squash begun midway would take the squashed scale for its rest.
        if (!Tween.IsMoving(m_CookieParent)) Tween.Scale(m_CookieParent, new(1.06f, 0.94f, 1), 0.07f).Loop(1, thereAndBack: true);
    }

    // Out of the jar, over the wish, into the mouth.
    private void toss(Node biscuit)
    {
        var from = biscuit.LocalPosition;
        // Biscuits move in the jar's space, so the jar's position is taken off; this holds while
        // jar and targetPos share a parent.
        var to = targetPos.LocalPosition + Mouth - jar.LocalPosition;
        Bezier path = new(from, new(from.X, High, 0), new(to.X + 100, High, 0), to);
        Tween.Turn(biscuit, 360, Bite);
        Tween.Value(biscuit, 0, 1, Bite, way => biscuit.LocalPosition = path.At(way))
            .Then(() => (biscuit.Active, biscuit.LocalPosition) = (false, from));
    }

    private IEnumerator eatAll()
    {
        m_Role?.Play(moods.Happy);
        yield return After(m_Role?.Length(moods.Happy) ?? 0);
        m_Role?.Play("xiong_chidongxi", true);
        jar.SetLast();
        for (int i = m_CookieParent.Children.Count - 1; i >= 0; i--)
        {
            // Hidden biscuits cost a Bite too, so ten children take two seconds however many are
            // shown.
            if (m_CookieParent.Children[i] is { Active: true } biscuit) toss(biscuit);
            yield return After(Bite);
        }
        Tween.Scale(jar, new(0, 0, 1), 0.25f, Ease.InQuad);
        yield return leave();
    }
}
