using System.Collections;

namespace ClientCore;

// Pets that wait for a present, or the beast in another colour on each map: one stands on the swing, the next one behind it.
public sealed partial class GameTargetWeekMatch
{
    private const float RoleOffsetY = 40, Hop = 0.5f;
    private const float FullWidth = 190, LeastWidth = 20;
    private const int FleeSound = 484;

    private static readonly Manners Pet = new("boss_zhengchang_yidong2", "boss_zhengchang_tiaoshanglai",
        "boss_zhengchang_zhanli");
    private static readonly Manners Beast = new("nianshou_yidong", "nianshou_tiaoshanglai", "nianshou_zhanli");
    /// <summary>From the root of the beast's horn to where it glows.</summary>
    private static readonly Vector3 HornTip = new(0, 1.3f, 0);

    private static readonly string[] Skins = ["pf_hongse", "pf_huangse", "pf_zise"];

    /// <summary>Where guests come from, wait, stand and go to.</summary>
    [Layout] public Node initTargetPos = null!, nextAnimPos = null!, targetPos = null!, outTargetPos = null!;

    /// <summary>The present of which a pet dreams.</summary>
    [Layout] public Node giftTargetPos = null!;

    /// <summary>How strong the beast is still, and what glows at its horn.</summary>
    [Layout] public Node m_NianShowHP = null!;
    [Layout] public Node m_NianshouSkillEffect = null!;

    /// <summary>The lion of the rocket match.</summary>
    private RocketLion? _role;
    private FigureVisual? _curAnim;

    /// <summary>So many guests have got what they came for and have still to go.</summary>
    private int _served;

    private List<string> _petShowList = [];
    private int _curAnimIndex = -1, _nianshowSkinIndex;

    /// <summary>How a kind of guest moves.</summary>
    private sealed record Manners(string Walk, string JumpUp, string Stand);

    // They live on while the shop hides the level: a routine of this panel would end there.
    private void play(IEnumerator scene)
    {
        WindowRoot.current!.StartRoutine(go());

        IEnumerator go()
        {
            // Nobody comes behind the result.
            while (Node.Alive && targetPos.Active && scene.MoveNext()) yield return scene.Current;
        }
    }

    private IEnumerator receiveGuests()
    {
        bool isBeast = type == E_WEEKGAME_TYPE.NEWYEAR;
        var manners = isBeast ? Beast : Pet;
        _petShowList =
            [.. TableDB.Singleton.PetTable.Rows.Where(pet => pet.m_CanShowInWeekMatch == "TRUE").Select(pet => pet.m_PrefabName)
                .OrderBy(_ => Global.Decor.Next())];
        _nianshowSkinIndex = Global.Decor.Next(Skins.Length);
        var next = make(isBeast, nextAnimPos);
        while (next is { } guest)
        {
            _curAnim = guest;
            if (isBeast) introduce(guest);
            yield return go(guest, manners, targetPos, 3);
            guest.Play(manners.JumpUp);
            hop(guest, RoleOffsetY);
            next = make(isBeast, initTargetPos);
            if (next != null) play(stepForward(next, manners));
            yield return After(Hop);
            guest.Node.SetLast();
            yield return After(guest.Length(manners.JumpUp) - Hop);
            guest.Play(manners.Stand, true);
            var wish = isBeast ? m_NianShowHP.Parent! : giftTargetPos.Parent!;
            showStrength();
            PopIn.Show([wish]);
            // A present may have come before the wish is in sight.
            yield return Wait.Until(() => _served > 0 && !Tween.IsMoving(wish) || !Node.Alive);
            _served--;
            if (isBeast)
            {
                wish.Active = false;
                yield return flee(guest);
                continue;
            }
            yield return thank(guest);
            Tween.Scale(wish, new(0, 0, 1), 0.2f, Ease.InQuad).Then(() => (wish.Active, wish.Scale) = (false, Vector3.One));
            hop(guest, -RoleOffsetY);
            play(leave(guest));
        }
    }

    private FigureVisual? make(bool isBeast, Node place)
    {
        Node? node = null;
        if (isBeast) node = RPrefab.Instantiate(RPrefab.kPreFabAnimationPath, "nianshou", null);
        else if (_petShowList.Count > 0)
        {
            _curAnimIndex = (_curAnimIndex + 1) % _petShowList.Count;
            node = PrefabPoolManager.Singleton.GetAnimation(_petShowList[_curAnimIndex], null);
        }
        if (node?.Get<FigureVisual>() is not { } guest) return null;
        node.SetParent(targetPos.Parent, keepWorld: false);
        node.SetLayer(targetPos.Layer, withChildren: true);
        PanelPet.Fit(guest);
        node.SetFirst();
        node.LocalPosition = place.LocalPosition - new Vector3(0, RoleOffsetY, 0);
        if (isBeast)
        {
            // Any but the last one's.
            _nianshowSkinIndex = (_nianshowSkinIndex + Global.Decor.Next(1, Skins.Length)) % Skins.Length;
            guest.Puppet.Skin = Skins[_nianshowSkinIndex];
        }
        return guest;
    }

    /// <summary>The match plays on the beast itself.</summary>
    private void introduce(FigureVisual beast)
    {
        if (match is not WeeklyMatchNewyear newYear) return;
        newYear.m_Boss = beast;
        newYear.m_NianshouSkillEffect = m_NianshouSkillEffect;
        beast.Moved += () =>
            m_NianshouSkillEffect.Position = beast.Node.ToWorld(new(beast.Where("nianshou_dujiao"), 0)) + HornTip;
    }

    private IEnumerator stepForward(FigureVisual guest, Manners manners)
    {
        yield return go(guest, manners, nextAnimPos, 1);
        // It may have been called already.
        if (guest != _curAnim) guest.Play(manners.Stand, true);
    }

    private static IWaited go(FigureVisual guest, Manners manners, Node to, int strides)
    {
        guest.Play(manners.Walk, true);
        return Ended(Tween.MoveLocalX(guest.Node, to.LocalPosition.X, strides * guest.Length(manners.Walk)));
    }

    private static void hop(FigureVisual guest, float height, float delay = 0) =>
        Tween.MoveLocalY(guest.Node, guest.Node.LocalPosition.Y + height, Hop, delay: delay);

    private IWaited thank(FigureVisual guest)
    {
        Tween.Scale(giftTargetPos.Parent!, new(1.2f, 1.3f, 1), 0.3f, Ease.InQuad).Loop(1, thereAndBack: true);
        guest.Play("boss_zhengchang_kaixin");
        return After(guest.Length("boss_zhengchang_kaixin"));
    }

    private IEnumerator leave(FigureVisual guest)
    {
        guest.Play("boss_zhengchang_tiaoxiaqu");
        yield return After(Hop);
        guest.Node.SetFirst();
        yield return After(guest.Length("boss_zhengchang_tiaoxiaqu") - Hop);
        yield return go(guest, Pet, outTargetPos, 4);
        PrefabPoolManager.Singleton.DesSpawnAnimation(guest.Node);
    }

    /// <summary>It leaps into the air, and vanishes behind the swing as it comes down.</summary>
    private IWaited flee(FigureVisual beast)
    {
        AudioMain.Singleton.eventInit(FleeSound);
        beast.Play(Beast.JumpUp);
        Tween.Delay(beast.Node, Hop, beast.Node.SetFirst);
        hop(beast, -RoleOffsetY, Hop);
        return Ended(Tween.Scale(beast.Node, Vector3.Zero, Hop, delay: Hop).Then(beast.Node.Destroy));
    }

    private void showStrength()
    {
        if (match is not WeeklyMatchNewyear newYear) return;
        float width = LeastWidth + newYear.BossStrength * (FullWidth - LeastWidth);
        m_NianShowHP.Rect!.Size = m_NianShowHP.Rect.Size with { X = width };
    }
}
