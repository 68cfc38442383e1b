/*
 * hitBoss counts the throw at once and leaves the rest to two timers: one starts the flight, the
 * other ends it at the beast. Without a new-year match the cracker flies all the same, but nothing
 * is counted.
 */
namespace ClientCore;

// The firecracker flies over the board and comes down on the beast.
public sealed partial class ZsFirework
{
    private const int ThrowSound = 267;
    private const float FlightTime = 0.7f;

    private static readonly Vector3 Boss = WeeklyMatchNewyear.Beast, Swollen = new(1.3f, 1.3f, 1);

    private void hitBoss()
    {
        Match?.addFireCount();
        var cracker = EffectManager.playZsBaozhFlyEffect(Place);
        BoardScene.Lift(cracker);
        after(0.2f, () =>
        {
            AudioMain.Singleton.eventInit(ThrowSound);
            Tween.Follow(cracker, Arc.Between(Place, Boss), FlightTime, Ease.OutCubic);
            // Half the flight to swell, half to shrink: 0.35 seconds each, so it lands at its
            // first size.
            Tween.Scale(cracker, Swollen, FlightTime / 2, Ease.OutCubic).Loop(1, thereAndBack: true);
        });
        // Counted from the call, not from the takeoff: 0.2 + 0.7 = 0.9 seconds, when the flight is
        // over and the cracker can go back to the pool.
        after(0.2f + FlightTime, () =>
        {
            PrefabPoolManager.Singleton.DespawnObject(cracker, PREFAB_TYPE.EFFECT);
            Match?.playHitBossAnim();
            BoardScene.Lift(EffectManager.playZsBaozhuHitEffect(Boss
                + new Vector3(Global.Decor.Next(-10, 10), Global.Decor.Next(-10, 10), 0) * 0.02f));
        });
    }
}
