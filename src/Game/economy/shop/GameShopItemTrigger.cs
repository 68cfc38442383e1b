namespace ClientCore;

/// <summary>Makes what is pressed swing like something on a hook.</summary>
public sealed class GameShopItemTrigger : Component, IPointerDown
{
    private const int Sound = 337;

    // How far, how long, and the pause before: each swing is smaller than the last.
    private static readonly (float Angle, float Seconds, Ease Ease, float Delay)[] Swings =
    [
        (-15, 0.2f, Ease.OutQuad, 0), (12, 0.18f, Ease.InOutQuad, 0.02f), (-8, 0.14f, Ease.OutQuad, 0.016f),
        (4, 0.1f, Ease.InOutQuad, 0.012f), (0, 0.08f, Ease.InQuad, 0.01f),
    ];

    public void OnPointerDown(Touch touch) => shakeItem(Node, Global.Decor.Next(2) == 0 ? -1 : 1);

    public static void shakeItem(Node item, int direction, float scale = 1)
    {
        if (Tween.IsMoving(item)) return;
        AudioMain.Singleton.eventInit(Sound);
        swing(0);

        void swing(int number)
        {
            if (number == Swings.Length) return;
            (float angle, float seconds, Ease ease, float delay) = Swings[number];
            Tween.Turn(item, angle * direction * scale, seconds, ease, delay).Then(() => swing(number + 1));
        }
    }
}
