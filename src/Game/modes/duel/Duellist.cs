namespace ClientCore;

/// <summary>A pet on its podium in a duel.</summary>
public sealed class Duellist
{
    private const string Idle = "boss_zhengchang_zhanli", Happy = "boss_zhengchang_kaixin", Dizzy = "boss_yun",
        Beaten = "boss_xuruo_ele", Startled = "boss_shibai_1", Defeated = "boss_shibai_2";

    private readonly FigureVisual? _figure;
    private readonly Node _hit, _dizzy;

    private bool _isOver;

    /// <param name="isOwn">The player's pet comes in its dress; a rival wears nothing of the player's.</param>
    public Duellist(int pet, bool isOwn, Node place, Node hit, Node dizzy)
    {
        (_hit, _dizzy) = (hit, dizzy);
        if (TableDB.Singleton.PetTable.Find(pet) is not { } row) return;
        _figure = PanelPet.Make(row.m_PrefabName, place);
        if (_figure == null) return;
        if (isOwn) DecorUtil.DressAsOwn(_figure, pet);
        else DecorUtil.UnloadBossAllDecor(_figure, pet, null);
        // They look at each other.
        if (isOwn) _figure.Node.Scale *= new Vector3(-1, 1, 1);
        _figure.Play(Idle, true);
    }

    /// <summary>The player's pet celebrates its win.</summary>
    public static bool Celebrate(int pet, Node place)
    {
        if (TableDB.Singleton.PetTable.Find(pet) is not { } row
            || PanelPet.Make(row.m_PrefabName, place) is not { } winner) return false;
        DecorUtil.DressAsOwn(winner, pet);
        winner.Play(Happy, true);
        return true;
    }

    public bool IsDizzy => _dizzy.Active;

    /// <summary>Where it is hit.</summary>
    public Vector3 Head => _hit.Position;

    public static string NameOf(int pet) => TableDB.Singleton.PetTable.Find(pet)?.m_Name ?? "";

    /// <summary>It is dizzy until its turn comes. What the deciding move still throws at it comes too late.</summary>
    public void Strike()
    {
        if (_isOver) return;
        Tween.Cancel(_hit);
        _hit.Active = false;
        _hit.Active = _dizzy.Active = true;
        Tween.Delay(_hit, 1, () => _hit.Active = false);
        _figure?.Play(Dizzy, true);
        AudioMain.Singleton.eventInit(Sounds.Dizzy);
    }

    public void WakeUp()
    {
        _dizzy.Active = false;
        _figure?.Play(Idle, true);
    }

    /// <summary>It is glad for a moment, unless it sees stars or is glad already.</summary>
    public void Cheer()
    {
        if (IsDizzy || _figure?.Playing == Happy) return;
        _figure?.Play(Happy);
        _figure?.Queue(Idle, true);
    }

    public void Win()
    {
        _isOver = true;
        _dizzy.Active = false;
        _figure?.Play(Happy, true);
    }

    public void Lose()
    {
        _isOver = true;
        Droop();
    }

    /// <summary>It hangs its head; a figure that has not learned that is startled and gives up.</summary>
    public void Droop()
    {
        _dizzy.Active = false;
        if (can(Beaten)) _figure!.Play(Beaten, true);
        else if (can(Startled))
        {
            _figure!.Play(Startled);
            _figure.Queue(Defeated, true);
        }
    }

    private bool can(string animation) => _figure?.Data.Rig.Motions.ContainsKey(animation) == true;
}
