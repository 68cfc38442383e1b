namespace ClientCore;

/// <summary>A pet on its podium in a duel.</summary>
public sealed class Duellist
{
    private const int HitSound = 327;
    private const string Idle = "boss_zhengchang_zhanli", Happy = "boss_zhengchang_kaixin", Dizzy = "boss_yun",
        Beaten = "boss_xuruo_ele", Startled = "boss_shibai_1", Defeated = "boss_shibai_2";

    private readonly FigureVisual? figure;
    private readonly Node hit, dizzy;

    /// <param name="isOwn">The player's pet comes in its dress; a rival wears nothing of the player's.</param>
    public Duellist(int pet, bool isOwn, Node place, Node hit, Node dizzy)
    {
        (this.hit, this.dizzy) = (hit, dizzy);
        if (!TableDB.Singleton.PetTable.ContainsRow(pet)) return;
        figure = PanelPet.Make(TableDB.Singleton.PetTable[pet].m_PrefabName, place);
        if (figure == null) return;
        if (isOwn) DecorUtil.DressAsOwn(figure, pet);
        else DecorUtil.UnloadBossAllDecor(figure, pet, null);
        // They look at each other.
        if (isOwn) figure.Node.Scale *= new Vector3(-1, 1, 1);
        figure.Play(Idle, true);
    }

    public bool IsDizzy => dizzy.Active;

    /// <summary>Where it is hit.</summary>
    public Vector3 Head => hit.Position;

    public static string NameOf(int pet) =>
        TableDB.Singleton.PetTable.ContainsRow(pet) ? TableDB.Singleton.PetTable[pet].m_Name : "";

    /// <summary>It is dizzy until its turn comes.</summary>
    public void Strike()
    {
        Tween.Cancel(hit);
        hit.Active = false;
        hit.Active = dizzy.Active = true;
        Tween.Delay(hit, 1, () => hit.Active = false);
        figure?.Play(Dizzy, true);
        AudioMain.Singleton.eventInit(HitSound);
    }

    public void WakeUp()
    {
        dizzy.Active = false;
        figure?.Play(Idle, true);
    }

    /// <summary>It is glad for a moment, unless it sees stars.</summary>
    public void Cheer()
    {
        if (IsDizzy) return;
        figure?.Play(Happy);
        figure?.Queue(Idle, true);
    }

    public void Win()
    {
        dizzy.Active = false;
        figure?.Play(Happy, true);
    }

    /// <summary>It hangs its head; a figure that has not learned that is startled and gives up.</summary>
    public void Lose()
    {
        dizzy.Active = false;
        if (can(Beaten)) figure!.Play(Beaten, true);
        else if (can(Startled))
        {
            figure!.Play(Startled);
            figure.Queue(Defeated, true);
        }
    }

    private bool can(string animation) => figure?.Data.Rig.Motions.ContainsKey(animation) == true;
}
