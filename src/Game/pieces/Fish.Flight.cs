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
        target.fishCount++;

        Tween.Move(node, start - new Vector3(0, 0.02f, 0), 0.2f, Ease.OutQuad);
        Tween.Scale(node, new(1.2f, 0.8f, 1), 0.2f, Ease.OutQuad).Then(() =>
            Tween.Scale(node, Vector3.One, 0.1f, Ease.InQuad).Then(() => jump(node, start, target, () =>
            {
                target.fishCount--;
                PrefabPoolManager.Singleton.DespawnObject(mark, PREFAB_TYPE.EFFECT);
            })));
    }

    private void jump(Node node, Vector3 start, Grid target, Action release)
    {
        removeEffect();
        node.Get<Area>()?.Touchable = false;
        node.Order = DrawOrder.Default(3);
        var rocket = EffectManager.playEffectByName(effectName, new(0, 0, 0.1f), Vector3.Zero, node);
        wear(rocket, "E_huojian/blue_fish");
        AudioMain.Singleton.eventInit(JumpSound);

        var end = Common.getPiecePosition(target.x, target.y);
        Tween.Turn(rocket, Arc.Turn(start, end), Constants.fishFlyTime, Ease.InQuad);
        Tween.Follow(node, Arc.Between(start, end), Constants.fishFlyTime, Ease.InQuad).Then(() =>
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
        var splash = EffectManager.playEffectByName(EffectManager.getFileNameFromPieceEffctTable(hitEffect),
            place + new Vector3(0, 0, 0.1f), Vector3.Zero, "board");
        Tween.Delay(splash, 1, splash.Destroy);
        AudioMain.Singleton.eventInit(SplashSound);
    }
}
