/*
 * Shows how many cells each side has painted, as two numbers and as parts of one disc. When a side
 * collects, playStreamCollectEffect sends a stream to that side's half and lets showScore run 0.7
 * seconds later. showScore sets both numbers and slides the rival's part to its new width through
 * share, which moves the dividing line with it.
 */
namespace ClientCore;

// The painted cells of both sides, and the disc that they share.
public sealed partial class GameTargetBattle
{
    private const float Disc = 89, DiscTime = 0.5f;

    [Layout] public Label m_SelfScore = null!;
    [Layout] public Label m_EnemyScore = null!;

    /// <summary>The rival's part of the disc, from the right.</summary>
    [Layout] public Node m_ImageMask = null!;

    /// <summary>The line between both parts.</summary>
    [Layout] public Picture m_LineRender = null!;

    private Tween? _sharing;

    private void playStreamCollectEffect(bool isPlayer, Vector3 from, int self, int enemy)
    {
        var half = m_EnemyScore.Node.Parent!.Position + new Vector3(isPlayer ? -0.3f : 0.3f, 0, 0);
        EffectManager.playBattleStreamCollectEffect(isPlayer, from, half, () => { });
        Tween.Delay(this, 0.7f, () =>
        {
            EffectManager.playBattleStreamCollectEndEffect(isPlayer, half);
            showScore(self, enemy);
        });
    }

    private void showScore(int self, int enemy, bool atOnce = false)
    {
        count(m_SelfScore, self, atOnce);
        count(m_EnemyScore, enemy, atOnce);
        // With nothing painted there is no ratio: 0 / 0 would give the mask a width that is not a
        // number.
        if (self + enemy == 0) return;
        _sharing?.Cancel();
        float width = enemy * Disc / (self + enemy);
        if (atOnce) share(width);
        else _sharing = Tween.Value(this, m_ImageMask.Rect!.Size.X, width, DiscTime, share);
    }

    private static void count(Label label, int cells, bool atOnce)
    {
        // Only a growing number pulses. The old pulse is cancelled and the scale reset, or the new
        // one would swing back to a size in between.
        if (!atOnce && StringUtils.StringToInt(label.Text) < cells)
        {
            Tween.Cancel(label.Node);
            label.Node.Scale = Vector3.One;
            Tween.Scale(label.Node, new(1.1f, 1.1f, 1), 0.12f, Ease.OutCubic).Loop(1, thereAndBack: true);
        }
        UITweenNumber.Begin(label, atOnce ? 0 : 0.2f, cells, "");
    }

    /// <summary>
    /// For 30 cells against 10 the width is 10 * 89 / 40 = 22.25. So place is 0.5, half is 44.5 *
    /// 0.866 - 8 = 30.5, and the line stands 61 high at X 22.25. Close to either edge half falls
    /// below zero and the line hides.
    /// </summary>
    private void share(float width)
    {
        m_ImageMask.Rect!.Size = m_ImageMask.Rect!.Size with { X = width };
        // The line is a chord of the disc, a little shorter than its ring.
        float place = 1 - 2 * width / Disc;
        float half = Disc / 2 * MathF.Sqrt(Math.Max(0, 1 - place * place)) - 8;
        m_LineRender.Node.Active = half > 0;
        m_LineRender.Rect.Size = m_LineRender.Rect.Size with { Y = 2 * half };
        m_LineRender.Node.LocalPosition = m_LineRender.Node.LocalPosition with { X = Disc / 2 - width };
    }
}
