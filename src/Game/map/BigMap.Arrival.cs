using System.Collections;

namespace ClientCore;

// The last level of all is won.
public sealed partial class BigMap
{
    // In the sky over the last land, from the middle of the screen.
    private static readonly (string Effect, Vector3 Place)[] Fireworks =
    [
        ("firework_burst", new(-150, 330, 0)), ("firework_burst_red", new(90, 420, 0)),
        ("firework_burst_blue", new(-40, 240, 0)), ("firework_burst_green", new(140, 290, 0)),
        ("firework_burst_purple", new(-100, 400, 0)), ("firework_burst", new(20, 360, 0)),
    ];

    /// <summary>The map goes back to where it all began and comes along the whole road once more; then there is a feast.</summary>
    private IEnumerator showArrival()
    {
        float way = getLevelDeltaPos(1) - Scrolled;
        yield return travel(way, 2.5f, Ease.InOutQuad);
        yield return Wait.Seconds(0.5f);
        yield return travel(-way, 9, Ease.InOutQuad);
        // A tap that hurried the road was not meant for the feast.
        Clock.Haste = 1;
        AudioMain.Singleton.eventInit(Sounds.Cheer);
        foreach (FigureVisual guest in m_PetShowDict.Keys.Where(guest => guest.Alive))
        {
            guest.Play(BigmapRoleItem.OwnedJoy);
            guest.Queue(BigmapRoleItem.OwnedIdle, true);
        }
        foreach ((string effect, Vector3 place) in Fireworks)
        {
            if (RPrefab.Instantiate(RPrefab.kPreFabEffectPath, effect, Node) is { } firework)
            {
                firework.LocalPosition = place;
                Tween.Delay(firework, 2, firework.Destroy);
            }
            AudioMain.Singleton.eventInit(Sounds.Firecracker);
            yield return Wait.Seconds(0.35f);
        }
        yield return Wait.Seconds(0.6f);
        bool read = false;
        WMessageBox.ShowWith(MESSAGEBOX_TYPE.E_ROAD_ENDS, (_, _) => read = true);
        Pointer.Unlock(_visit);
        yield return Wait.Until(() => read);
        Pointer.Lock(_visit);
    }
}
