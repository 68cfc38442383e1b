/*
 * Plays the end of a honey level on one timetable: the honey flows to the middle cell at once, an
 * effect object appears there after 0.6 seconds, a ball replaces it at 1.6, and the ball leaves
 * for the bottle at 2. These times count from the call, not from the arrival of the honey, so a
 * slower flow needs later times here too.
 */
namespace ClientCore;

/// <summary>After a honey level all honey flows together in the middle and flies into the bottle.</summary>
public static partial class Bonus
{
    private const int Middle = 4;

    public static void playStreamCollect()
    {
        var center = Common.getPiecePosition(Middle, Middle);
        EffectManager.playSteamCollectEffect(center, () => { });
        foreach (var grid in Board.Columns())
            if (grid.haveStream() != -1 && grid.bottomPiece!.m_piece is { } honey) flowTo(center, grid, honey);

        var life = Board.getMain();
        var window = UIManager.Singleton.GetWindow<GameWindow>(UIWindowType.UI_GAME_MAIN);
        var drop = window == null ? null : RPrefab.Instantiate(RPrefab.kPreFabUIPath, "guojiang_juji", window.Node);
        if (drop != null)
        {
            drop.Position = center;
            drop.Scale = new(0.7f, 0.7f, 1);
            drop.Active = false;
            Tween.Delay(life, 0.6f, () => drop.Active = true);
        }

        var ball = EffectManager.playStreamFlyEffect(center);
        BoardScene.Lift(ball);
        ball.Active = false;
        Tween.Delay(life, 1.6f, () =>
        {
            drop?.Destroy();
            ball.Active = true;
            Common.shakeGameObject(ball, center, 0.1f, 0.06f, 6);
        });
        Tween.Delay(life, 2, () =>
        {
            // Without a window or a bottle the ball is sent to the middle, and still goes back to
            // its pool.
            var bottle = window?.Node.GetBelow<IHoneyBottle>();
            if (ball.Find("E_guojiang_juji_fei") is { } glow) Tween.Scale(glow, new(0.2f, 0.2f, 1), 0.4f);
            Tween.Move(ball, bottle?.Mouth ?? center, 0.4f, Ease.OutQuad).Then(() =>
            {
                bottle?.showCollectAnim();
                FrameScheduler.Instance().add(2, () => PrefabPoolManager.Singleton.DespawnObject(ball, PREFAB_TYPE.EFFECT));
            });
        });
    }

    private static void flowTo(Vector3 center, Grid grid, Node honey)
    {
        // Farther honey takes longer: cell (1, 2) is 3 + 2 = 5 steps away, so 0.7 seconds plus a
        // random 0.05 to 0.45, since the upper bound of GetRandom is never drawn.
        float time = (Math.Abs(grid.x - Middle) + Math.Abs(grid.y - Middle)) * 0.14f + ToolsFunctions.GetRandom(1, 10) * 0.05f;
        // Drawn once and used for both tweens, so that shrinking and moving stay in step.
        float delay = ToolsFunctions.GetRandom(1, 10) * 0.04f;
        Tween.Scale(honey, new(0.5f, 0.5f, 1), time, delay: delay);
        Tween.Move(honey, center, time, delay: delay).Then(() =>
            FrameScheduler.Instance().add(2, () => PrefabPoolManager.Singleton.DespawnObject(honey, PREFAB_TYPE.PIECE)));
    }
}

/// <summary>The bottle in the panel of a honey level.</summary>
public interface IHoneyBottle
{
    Vector3 Mouth { get; }
    void showCollectAnim();
}
