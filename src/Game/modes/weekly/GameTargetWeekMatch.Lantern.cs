/*
 * Runs the lantern: its water, the notice that it is full, and the scene that each kind of match
 * plays before its bomb. OnDateChange calls moveWater and showNotice, and starts one of the three
 * scenes as a routine. Each scene opens with begin, which fades out the swing and shows the
 * figure, and closes with end, which undoes this and calls match.fireBomb. A scene that does not
 * run through to end therefore fires nothing.
 */
using System.Collections;

namespace ClientCore;

// The lantern, and the great moment when it is tapped.
public sealed partial class GameTargetWeekMatch
{
    private const float WaterBottom = -107, WaterTop = -16, Full = 0.95f, WaterMoveTime = 0.5f, LionTime = 0.2f;
    private const int RocketSound = 227, SleighSound = 259, BurstSound = 265, CrackerSound = 280;
    private const int FullSound = 481;

    [Layout] public Button rocket = null!;
    [Layout] public Label m_RocketHint = null!;
    [Layout] public Picture m_Boarder = null!;
    [Layout] public Node m_Water = null!;

    /// <summary>Each stands in front of a dark board, which shows only then.</summary>
    [Layout] public FigurePicture m_RocketAnim = null!;
    [Layout] public FigurePicture m_XmasAnim = null!;

    /// <summary>The flame below the rocket.</summary>
    [Layout] public Node m_RocketEffect = null!;
    [Layout] public Node m_XmasEffect = null!;

    /// <summary>The fuse, two rows of crackers, and the spark between them.</summary>
    [Layout] public Node m_NewYearEffect1 = null!, m_NewYearEffect2 = null!, m_NewYearEffect3 = null!, m_NewYearEffect4 = null!;

    /// <summary>
    /// To be called once for each panel: a second call would add the handlers again, and one tap
    /// would reach the match twice.
    /// </summary>
    private void initLantern()
    {
        rocket.Clicked += match.onClickRocket;
        // The flame follows the rocket in height only; X and Z stay as the layout has them.
        m_RocketAnim.Moved += () =>
            m_RocketEffect.Position =
                m_RocketEffect.Position with { Y = m_RocketAnim.Node.ToWorld(new(m_RocketAnim.Where("huojian"), 0)).Y };
    }

    /// <summary>
    /// Half full gives -107 + 0.5 * 91 = -61.5. From a share of 0.95 on the water stays at -20.55,
    /// a little below WaterTop.
    /// </summary>
    private void moveWater(float share) =>
        Tween.MoveLocalY(m_Water, WaterBottom + Math.Min(share, Full) * (WaterTop - WaterBottom), WaterMoveTime,
            Ease.OutQuad);

    private void showNotice(bool show)
    {
        // Several callers report the same state again; without this the sound and the pulse would
        // start anew each time.
        if (show == m_RocketHint.Node.Active) return;
        m_RocketHint.Node.Active = show;
        m_Boarder.Frame = RTexture.LoadSprite(show ? "zs_line_sds_0" : "zs_rocket_big_mid2");
        // The pulse repeats, so it is stopped here, and the scale is reset because it may stop at
        // any size.
        Tween.Cancel(m_RocketHint.Node);
        m_RocketHint.Node.Scale = Vector3.One;
        if (!show) return;
        AudioMain.Singleton.eventInit(FullSound);
        Tween.Scale(m_RocketHint.Node, new(1.1f, 1.1f, 1), 1, Ease.OutQuad).Loop(thereAndBack: true);
    }

    private IEnumerator playRocketAnim()
    {
        begin(m_RocketAnim, "shizi_dianhuojian", RocketSound);
        yield return After(0.8f);
        m_RocketEffect.Active = true;
        yield return After(0.7f);
        end(m_RocketAnim, m_RocketEffect);
    }

    private IEnumerator playXmasAnim()
    {
        begin(m_XmasAnim, "shengdan_shizi", SleighSound);
        yield return After(1.8f);
        AudioMain.Singleton.eventInit(BurstSound);
        m_XmasEffect.Active = true;
        // Waits for the rest of the animation: of 3 seconds, 1.2 would be left after the burst.
        // The animation has to last longer than 1.8 seconds.
        yield return After(m_XmasAnim.Length("shengdan_shizi") - 1.8f);
        end(m_XmasAnim, m_XmasEffect);
    }

    /// <summary>
    /// The spark runs along the fuse first, then effect 4 flashes, then effects 2 and 3 join one
    /// after the other. Effects 1 and 4 are switched off on the way, so only 2 and 3 are left for
    /// end.
    /// </summary>
    private IEnumerator playNewYearAnim()
    {
        begin(m_RocketAnim, "shizi_dianpaozhu", CrackerSound);
        yield return After(0.2f);
        // The spark is moved itself, so its start is kept and given back once it is hidden;
        // otherwise the next scene would begin where this one stopped.
        var fuse = m_NewYearEffect1.Position;
        m_NewYearEffect1.Active = true;
        yield return Ended(Tween.Move(m_NewYearEffect1, fuse + new Vector3(-0.18f, 0.16f, 0), 0.5f));
        m_NewYearEffect1.Active = false;
        m_NewYearEffect1.Position = fuse;
        yield return After(0.1f);
        m_NewYearEffect4.Active = true;
        yield return After(0.3f);
        m_NewYearEffect4.Active = false;
        m_NewYearEffect2.Active = true;
        yield return After(0.3f);
        AudioMain.Singleton.eventInit(BurstSound);
        m_NewYearEffect3.Active = true;
        yield return After(0.5f);
        end(m_RocketAnim, m_NewYearEffect2, m_NewYearEffect3);
    }

    private void begin(FigurePicture figure, string animation, int sound)
    {
        AudioMain.Singleton.eventInit(sound);
        // The lion of the rocket match has gone to light it.
        Tween.Fade(targetPos, 0, LionTime);
        figure.Node.Parent!.Active = true;
        figure.SetupPose();
        figure.Play(animation);
    }

    /// <summary>
    /// The caller names each effect that is still on, as nothing else here hides them. The bomb
    /// comes last, when the figure and its board are out of sight; the fade of the swing is not
    /// waited for.
    /// </summary>
    private void end(FigurePicture figure, params Node[] effects)
    {
        Tween.Fade(targetPos, 1, LionTime);
        figure.Node.Parent!.Active = false;
        foreach (var effect in effects) effect.Active = false;
        match.fireBomb();
    }
}
