using System.Collections;

namespace ClientCore;

/// <summary>The piglet wants honey on every cell; after the win it carries all of it home in a jar.</summary>
public sealed class GameTargetStream : WalkingGuestPanel, IHoneyBottle
{
    /// <summary>So long after it has reached out the piglet has the jar in its arms.</summary>
    private const float Catch = 0.42f;

    private static readonly Vector3 Lap = new(0, 80, 0);

    /// <summary>The opening of the jar.</summary>
    [Layout] public Node m_PingziPos = null!;
    [Layout] public FigurePicture m_GuojiangAnim = null!;

    protected override Moods moods { get; } =
        new("xiaozhu_zhanli", "xiaozhu_kaixin", "xiaozhu_ele", "xiaozhu_xiuxian", "xiaozhu_jinzhang1", "xiaozhu_jinzhang2");

    protected override Walk walk { get; } = new("xiaozhu", "xiaozhu_yidong", "xiaozhu_tiaoshanglai",
        "xiaozhu_baoqilai_tiaoxiaqu", 1.2f);

    public Vector3 Mouth => m_PingziPos.Position;

    // Honey counts where it lies.
    protected override void collect(BasePiece piece) => arrive();

    // The last steps frighten it no more; its joy waits for the jar.
    protected override void complete()
    {
        if (m_Role?.Playing == moods.Fright || m_Role?.Playing == moods.Nervous) m_Role.Play(moods.Stand, true);
    }

    public void showCollectAnim() => StartRoutine(carryHome());

    private IEnumerator carryHome()
    {
        m_GuojiangAnim.Play("pingzi_zengzhang");
        yield return After(m_GuojiangAnim.Length("pingzi_zengzhang"));
        var jar = m_GuojiangAnim.Node;
        jar.SetLast();
        Tween.MoveLocal(jar, targetPos.LocalPosition + Lap, Catch, Ease.InQuad);
        Tween.Scale(jar, new(0.2f, 0.2f, 1), Catch, Ease.InQuad).Then(() => jar.Active = false);
        m_Role?.Play("xiaozhu_baoqilai");
        yield return After(m_Role?.Length("xiaozhu_baoqilai") ?? 0);
        yield return leave();
    }
}
