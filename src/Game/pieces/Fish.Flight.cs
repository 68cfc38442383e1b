namespace ClientCore;

/// <summary>The jump: crouch, a high curve with a turn, and the splash.</summary>
public partial class Fish
{
    private const int JumpSound = 12, SplashSound = 15;

    private void flyToTarget(Grid target)
    {
        if (m_piece is not { } node) return;
        moveable = false;
        node.Position -= new Vector3(0, 0.1f, 0);
        var start = node.Position;
        var mark = EffectManager.playFishTargetEffect(Common.getPiecePosition(target.x, target.y));

        // Nothing may carry the target away while the fish is in the air.
        var held = target.getHighestPiece();
        if (held is not { moveable: true }) held = null;
        if (held != null) held.moveable = false;
        target.fishCount++;

        Tween.Move(node, start - new Vector3(0, 0.02f, 0), 0.2f, Ease.OutQuad);
        Tween.Scale(node, new(1.2f, 0.8f, 1), 0.2f, Ease.OutQuad).Then(() =>
            Tween.Scale(node, Vector3.One, 0.1f, Ease.InQuad).Then(() => jump(node, start, target, () =>
            {
                if (held != null) held.moveable = true;
                target.fishCount--;
                PrefabPoolManager.Singleton.DespawnObject(mark, PREFAB_TYPE.EFFECT);
            })));
    }

    private void jump(Node node, Vector3 start, Grid target, Action release)
    {
        removeEffect();
        node.Order = DrawOrder.Default(3);
        var rocket = EffectManager.playEffectByName(effectName, new(0, 0, 0.1f), Vector3.Zero, node);
        wear(rocket, "E_huojian/blue_fish");
        AudioMain.Singleton.eventInit(JumpSound);

        var end = Common.getPiecePosition(target.x, target.y);
        Tween.Turn(rocket, turn(start, end), Constants.fishFlyTime, Ease.InQuad);
        Tween.Follow(node, path(start, end), Constants.fishFlyTime, Ease.InQuad).Then(() =>
        {
            splash(end);
            release();
            hitTarget();
            onDisappear();
            rocket.Destroy();
        });
    }

    private void splash(Vector3 place)
    {
        var splash = EffectManager.playEffectByName(EffectManager.getFileNameFromPieceEffctTable(hitEffect), place + new Vector3(0, 0, 0.1f), Vector3.Zero, "board");
        Tween.Delay(splash, 1, splash.Destroy);
        AudioMain.Singleton.eventInit(SplashSound);
    }

    private static bool isHigh(Vector3 start, Vector3 end) => end.Y - start.Y > 3 * Constants.gap;

    private static Bezier path(Vector3 start, Vector3 end)
    {
        float top = isHigh(start, end) ? end.Y : Math.Max(start.Y, end.Y) + Constants.gap * Math.Max(3, Math.Abs(end.X - start.X));
        if (isSameColumn(start, end)) top = (start.Y + end.Y) / 2;
        return new(start, new(start.X, top, 0), new(end.X, top, 0), end);
    }

    /// <summary>It sets out upwards and looks where it flies.</summary>
    private static float turn(Vector3 start, Vector3 end)
    {
        if (isSameColumn(start, end)) return end.Y > start.Y ? 0 : 180;
        float degrees = isHigh(start, end) ? 90 : 180;
        return end.X > start.X ? -degrees : degrees;
    }

    private static bool isSameColumn(Vector3 start, Vector3 end) => Math.Abs(start.X - end.X) < 0.01f;
}
