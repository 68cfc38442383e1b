/*
 * Turns what happens in a duel into what the two pets on their podiums do. initTarget makes both
 * Duellists and shows the first score; it has to run before any other call that reaches for a pet.
 * During play OnDateChange picks the pet and the reaction for each message, or hands it on to the
 * flights and the score. At the end cheer and loseHeart settle who is glad and who hangs its head.
 */
namespace ClientCore;

/// <summary>The two pets of a duel, and between them whose honey covers more of the board.</summary>
public sealed partial class GameTargetBattle : TargetPanel, DateDirtyInterface
{
    [Layout] public Node m_SelfTargetPos = null!;
    [Layout] public Node m_EnemyTargetPos = null!;
    [Layout] public Label m_SelfName = null!;

    /// <summary>The layout names the one who stands in for a rival.</summary>
    [Layout] public Label m_EnemyName = null!;

    /// <summary>What hits a pet, and the stars round its head while it is dizzy.</summary>
    [Layout] public Node m_EffectHit = null!;
    [Layout] public Node m_EffectPlayerHit = null!;
    [Layout] public Node m_EffectDizzy = null!;
    [Layout] public Node m_EffectPlayerDizzy = null!;

    private Duellist _player = null!, _rival = null!;

    /// <summary>
    /// The panel works only with BattleGoals; the cast throws for other goals.
    /// </summary>
    private BattleGoals duel => (BattleGoals)goals;

    protected override void initTarget()
    {
        int pet = AiBattlePetSkill.PetID;
        int other = AiBattle.RivalOf(pet, Board.getLevelConfig());
        _player = new(pet, true, m_SelfTargetPos, m_EffectPlayerHit, m_EffectPlayerDizzy);
        _rival = new(other, false, m_EnemyTargetPos, m_EffectHit, m_EffectDizzy);
        m_SelfName.Text = Duellist.NameOf(pet);
        m_EnemyName.Text = Duellist.NameOf(other);
        // The opening score stands there at once, without counting up, pulsing or sliding.
        showScore(duel.Player, duel.Rival, atOnce: true);
    }

    // Nothing is collected here: the floor counts.
    protected override void updateOrder(BasePiece piece, Wish? wish) { }

    /// <summary>
    /// A case fits only if the kind, the number of values and their types all match. BOSS_DIZZY
    /// without its Vector3 is therefore not a strike but ends in default, as an unknown kind does.
    /// </summary>
    public void OnDateChange(object[] os)
    {
        switch (os)
        {
            case [BATTLE_MATCH_UPDATE_TYPE.BOSS_DIZZY, Vector3 from]: strike(_rival, from); break;
            case [BATTLE_MATCH_UPDATE_TYPE.BOSS_DIZZY_STOP]: _rival.WakeUp(); break;
            case [BATTLE_MATCH_UPDATE_TYPE.PLAYER_DIZZY, Vector3 from]: strike(_player, from); break;
            case [BATTLE_MATCH_UPDATE_TYPE.PLAYER_DIZZY_STOP]: _player.WakeUp(); break;
            // Over a dizzy pet that paints all the same the rival laughs.
            case [BATTLE_MATCH_UPDATE_TYPE.PLAYER_HAPPY]: (_player.IsDizzy ? _rival : _player).Cheer(); break;
            case [BATTLE_MATCH_UPDATE_TYPE.BOSS_HAPPY]: _rival.Cheer(); break;
            case [BATTLE_MATCH_UPDATE_TYPE.PET_SKILL_ANIMATION]: _player.Cheer(); break;
            case [BATTLE_MATCH_UPDATE_TYPE.PET_SKILL_FLY_EFFECT, Vector3 to]: playSkillFlyEffect(to); break;
            case [BATTLE_MATCH_UPDATE_TYPE.PLAYER_ADD_ONE_STEP, Vector3 to]: playPlayerAddOneStepEffect(to); break;
            case [BATTLE_MATCH_UPDATE_TYPE.STREAM_COLLECT_PLAYER, Vector3 from, int self, int enemy]:
                playStreamCollectEffect(true, from, self, enemy);
                break;
            case [BATTLE_MATCH_UPDATE_TYPE.STREAM_COLLECT_AI, Vector3 from, int self, int enemy]:
                playStreamCollectEffect(false, from, self, enemy);
                break;
            default: Faults.Unheard(this, os); break;
        }
    }

    public override void cheer() => end(_player, _rival);

    /// <summary>
    /// If the goals are met, the duel is decided for the rival and both pets are over, so later
    /// strikes no longer touch them. Otherwise the player's pet only droops: it is not marked as
    /// over, and a later WakeUp or Strike still changes its pose.
    /// </summary>
    public override void loseHeart()
    {
        if (duel.IsMet)
        {
            end(_rival, _player);
            return;
        }
        _rival.WakeUp();
        _player.Droop();
    }

    public override void playAddFiveStepAnim() => _player.Cheer();

    public override void hideRoles() => m_SelfTargetPos.Active = m_EnemyTargetPos.Active = false;

    /// <summary>
    /// Both calls also take the stars away, so a pet that was dizzy at the last move does not stay
    /// so.
    /// </summary>
    private static void end(Duellist winner, Duellist loser)
    {
        winner.Win();
        loser.Lose();
    }
}
