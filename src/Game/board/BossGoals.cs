namespace ClientCore;

/// <summary>A hungry animal; its helper throws what it likes onto the board, once in six steps.</summary>
public sealed class BossGoals(Level level) : StrengthGoals(level)
{
    private const int Cycle = 6, Swing = 36;

    private readonly TablePet? _boss = TableDB.Singleton.PetTable.Find(level.getBoss());

    /// <summary>In which of the six steps it throws.</summary>
    public const int Throws = 4;

    /// <summary>The step of six that was played last, 1 to 6.</summary>
    public int Round { get; private set; }

    /// <summary>Where the pieces come from, for those who see them.</summary>
    public Vector3 Thrower { get; set; }

    /// <summary>The piece that is thrown, empty when nobody throws.</summary>
    public string Skill => _boss?.m_InGameSkill.Trim() ?? "";

    /// <summary>The board keeps still until everything has landed.</summary>
    public override void Step()
    {
        Round = Round % Cycle + 1;
        if (Round != Throws || Skill == "") return;
        var dropLock = GridManager.Instance().dropLock;
        dropLock.Hold(this);
        FrameScheduler.Instance().add(Swing,
            () => BossSkill.SkillThrowPiece(Thrower, _boss!.m_SkillNum, Skill, () => dropLock.Release(this)));
    }
}
