using System.Collections;

namespace ClientCore;

/// <summary>The bear collects biscuits in a jar, and eats them all when the jar has what he wanted.</summary>
public sealed class GameTargetCooky : WalkingGuestPanel
{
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
        var place = cookie(goals.All - goals.Left - 1);
        fly(piece, Template, place, () =>
        {
            cookie(Arrived).Active = true;
            squash();
            pulse(m_Piece.Node.Parent!, m_Piece.Node);
            arrive();
        });
    }

    protected override void complete() => StartRoutine(eatAll());

    // A full jar stays full, however many more come.
    private Node cookie(int number) => m_CookieParent.Children[Math.Clamp(number, 0, m_CookieParent.Children.Count - 1)];

    private void squash()
    {
        if (!Tween.IsMoving(m_CookieParent)) Tween.Scale(m_CookieParent, new(1.06f, 0.94f, 1), 0.07f).Loop(1, thereAndBack: true);
    }

    private IEnumerator eatAll()
    {
        m_Role?.Play(moods.Happy);
        yield return After(m_Role?.Length(moods.Happy) ?? 0);
        m_Role?.Play("xiong_chidongxi", true);
        for (int i = m_CookieParent.Children.Count - 1; i >= 0; i--)
        {
            yield return After(0.2f);
            m_CookieParent.Children[i].Active = false;
        }
        Tween.Scale(jar, new(0, 0, 1), 0.25f, Ease.InQuad);
        yield return leave();
    }
}
