/*
 * Plays the meeting of the two pets as one set of tweens, all started at once and put in order by
 * their delays. The static Play makes the prefab below the parent and does nothing more if that
 * fails. The other Play fills in pictures and names, then lets the sides come in, the middle grow
 * and everything leave.
 */
namespace ClientCore;

/// <summary>Before a duel the two pets meet: one comes from each side.</summary>
public sealed class Versus : Component
{
    public const float Seconds = 2;

    private const int Sound = 336;
    private const float ComeIn = 0.4f, Outside = 500;

    [Layout] public Picture m_SelfImage = null!;
    [Layout] public Picture m_EnemyImage = null!;
    [Layout] public Label m_SelfName = null!;
    [Layout] public Label m_EnemyName = null!;

    /// <summary>The sides, and what stands between them.</summary>
    [Layout] public Node self = null!;
    [Layout] public Node enemy = null!;
    [Layout] public Node middle = null!;

    public static void Play(Node parent) =>
        RPrefab.Instantiate(RPrefab.kPreFabUIPath, "E_pkbanshenxiang", parent)?.Get<Versus>()?.Play();

    /// <summary>
    /// The sides come in from 0 to 0.4 seconds, the middle grows from 0.4 to 0.8, and all leave
    /// from 1.6 to 2. A longer ComeIn moves these closer together, as the middle needs twice ComeIn
    /// before the leaving starts.
    /// </summary>
    private void Play()
    {
        int pet = AiBattlePetSkill.PetID;
        int other = AiBattle.RivalOf(pet, GridManager.Instance().getLevelConfig());
        Table<TablePet> pets = TableDB.Singleton.PetTable;
        if (pets.Find(pet) is { } own) DecorUtil.Portray(m_SelfImage, own, own.m_BattleImage);
        if (pets.Find(other) is { } rival) m_EnemyImage.Frame = RTexture.LoadSprite(rival.m_BattleImage);
        (m_SelfName.Text, m_EnemyName.Text) = (Duellist.NameOf(pet), Duellist.NameOf(other));
        AudioMain.Singleton.eventInit(Sound);
        Come(self, -Outside);
        Come(enemy, Outside);
        middle.Scale = new(0, 0, 1);
        Tween.Scale(middle, Vector3.One, ComeIn, Ease.OutBack, ComeIn);
        // They leave as they have come.
        Tween.MoveLocalX(self, -2 * Outside, ComeIn, Ease.InCubic, Seconds - ComeIn);
        Tween.MoveLocalX(enemy, 2 * Outside, ComeIn, Ease.InCubic, Seconds - ComeIn);
        Tween.Scale(middle, new(0, 0, 1), ComeIn, Ease.InBack, Seconds - ComeIn);
    }

    private static void Come(Node side, float from)
    {
        // The place from the layout is read before the shift, since it is where the tween has to
        // end. A side at -150 that comes from -500 starts at -650 and stops at -150 again.
        float place = side.LocalPosition.X;
        side.LocalPosition += new Vector3(from, 0, 0);
        Tween.MoveLocalX(side, place, ComeIn, Ease.OutBack);
    }
}
