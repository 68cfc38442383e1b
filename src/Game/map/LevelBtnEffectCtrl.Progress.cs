/*
 * Plays what a win changes on a level's button. WinStars only puts delayed tweens on the button's
 * node and returns at once with a number of seconds, whereas Open is a routine that has to be run
 * to its end. Both go on without the effect nodes where these are null.
 */
using System.Collections;

namespace ClientCore;

// What a won level changes on its map.
public sealed partial class LevelBtnEffectCtrl
{
    private const int OpenSound = 213;
    private const float GlowTime = 0.25f, Hop = 44;

    /// <summary>Shows the new stars one after the other; gives the seconds to wait.</summary>
    public float WinStars(int old, int stars)
    {
        m_Effect3 = BigMap.Attach(IsBig ? MAP_PREFAB_POOL_TYPE.BigEffect3 : MAP_PREFAB_POOL_TYPE.SmallEffect3, Node);
        foreach (Node sparkle in m_Effect3?.Children ?? []) sparkle.Active = false;
        float step = IsBig ? 0.4f : 0.2f;
        for (int star = old; star < stars; star++)
        {
            // The delayed call runs after the loop has moved on; without this copy each call would
            // read the last value of star.
            int number = star;
            Tween.Delay(Node, (star - old) * step, () => WinStar(number));
        }
        // Big button, old 1, stars 3: the stars come at 0 and 0.4 s, the sparkles go at 1.8 s, and
        // the caller gets 1. On a small one it is 0 and 0.2 s, 1.4 s, and 0.4.
        Tween.Delay(Node, 1 + (stars - old) * step, () =>
        {
            if (m_Effect3 != null) m_Effect3.Active = false;
        });
        return IsBig ? 1 : (stars - old) * step;
    }

    /// <summary>
    /// The level opens: its button takes colour, the player's marker walks to it, and the glow comes up round it.
    /// </summary>
    public IEnumerator Open(int type, LevelBtnEffectCtrl? old, Node marker, Vector3 place)
    {
        AudioMain.Singleton.eventInit(OpenSound);
        if (m_Effect1 != null) m_Effect1.Active = true;
        yield return Wait.Seconds(1);
        ShowFace(type, true);
        m_StarParent.Active = true;
        // Alpha returns to 1 only once the old glow is hidden, so it is whole when next switched
        // on.
        if (old != this && old?.m_Effect2 is { } glow)
            Tween.Fade(glow, 0, GlowTime).Then(() => (glow.Active, glow.Alpha) = (false, 1));
        Tween.MoveLocal(marker, place, 0.5f, Ease.OutQuad);
        foreach (Node part in marker.Children)
            Tween.MoveLocalY(part, part.LocalPosition.Y + Hop, 0.25f, Ease.OutQuad).Loop(1, thereAndBack: true);
        yield return Wait.Seconds(0.5f);
        if (m_Effect2 != null)
        {
            (m_Effect2.Active, m_Effect2.Alpha) = (true, 0);
            Tween.Fade(m_Effect2, 1, GlowTime);
        }
        yield return Wait.Seconds(0.5f);
        if (m_Effect1 != null) m_Effect1.Active = false;
    }

    /// <summary>
    /// The number counts from 0 and must lie within m_StarImage; a missing sparkle is merely left
    /// out.
    /// </summary>
    private void WinStar(int number)
    {
        AudioMain.Singleton.eventInit(Sounds.FirstStar + number);
        Node star = m_StarImage[number];
        star.Active = true;
        star.Scale = new(1.5f, 1.5f, 1);
        Tween.Scale(star, Vector3.One, 0.2f);
        if (m_Effect3?.Children.ElementAtOrDefault(number) is { } sparkle) sparkle.Active = true;
    }
}
