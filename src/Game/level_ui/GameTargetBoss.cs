/*
 * Food that arrives redraws the bar from Done and fills the bowl. On reaching half, and again when
 * fed up, the animal eats the bowl empty and changes its stance. Between meals updateRoleStep
 * counts the steps without food and lets it show hunger. Obstacles are thrown either by the boss
 * itself or by a squirrel beside it, as initTarget decides.
 */
namespace ClientCore;

/// <summary>A hungry animal that has to be fed up; a squirrel may throw obstacles onto the board.</summary>
public sealed class GameTargetBoss : HitPointPanel
{
    [Layout] public Label m_BossHpText = null!;
    [Layout] public Picture m_BossHpImage = null!;

    /// <summary>Food that lies in the bowl, and the holder that bounces when more comes.</summary>
    [Layout] public Picture[] m_BowlPieces = [];
    [Layout] public Node m_BowlPieceParent = null!;
    [Layout] public Node m_BossPos = null!;
    [Layout] public Node m_BowlPos = null!;
    [Layout] public Node m_SongshuPos = null!;

    private FigureVisual? _bossAnim;
    private ThrowingSquirrel? _squirrel;
    private float _bossHpLength;
    /// <summary>
    /// _bowlPieceIndex is the next free picture in the bowl; at the length of m_BowlPieces the bowl
    /// takes nothing more.
    /// </summary>
    private int _dontEatCount, _bowlPieceIndex;
    private bool _isPlayHalfEat;

    private Node box => pieces[0].Node.Parent!;
    private Node bar => m_BossHpImage.Node.Parent!;
    /// <summary>
    /// Goes before an animation's name; the set changes as soon as half is reached.
    /// </summary>
    private string stance => Done < 0.5f ? "boss_xuruo_" : "boss_zhengchang_";

    protected override Node goal => m_BowlPos;

    protected override void initTarget()
    {
        base.initTarget();
        // Both stay hidden until onStartHintOver pops them in.
        box.Active = bar.Active = false;
        foreach (var food in m_BowlPieces) food.Node.Active = false;
        // The full width has to be read before showBar shrinks the picture, as later widths are
        // shares of it.
        _bossHpLength = m_BossHpImage.Rect.Size.X;
        showBar();

        int boss = Board.getLevelConfig().getBoss();
        if (TableDB.Singleton.PetTable.Find(boss) is not { } pet) return;
        bar.LocalPosition += new Vector3(0, pet.m_PetHeight + m_BossPos.LocalPosition.Y, 0);
        _bossAnim = PanelPet.Make(pet.m_PrefabName, m_BossPos);
        // It is not yet the friend whom the player has dressed.
        if (_bossAnim != null) DecorUtil.UnloadBossAllDecor(_bossAnim, boss, null);
        _bossAnim?.Play("boss_xuruo_zhanli", true);
        // Without a skill nobody throws. A boss that is the squirrel throws from its own paws, and
        // _squirrel stays null; updateRoleStep tells the two cases apart by that.
        if (goals is not BossGoals { Skill: not "" } rules) return;
        if (pet.m_PrefabName == ThrowingSquirrel.Figure) rules.Thrower = m_BossPos.Position + ThrowingSquirrel.Paws;
        else _squirrel = new ThrowingSquirrel(m_SongshuPos, rules);
    }

    public override void onStartHintOver()
    {
        PopIn.Show([box, bar]);
        endOpening();
    }

    public override void skipOpening() => onStartHintOver();

    protected override void arrive(PictureFrame? food)
    {
        showBar();
        if (Done >= 1) Tween.Fade(box, 0, Leaving);
        if (_bowlPieceIndex < m_BowlPieces.Length)
        {
            m_BowlPieces[_bowlPieceIndex].Frame = food;
            m_BowlPieces[_bowlPieceIndex++].Node.Active = true;
        }
        // A bounce that still runs is left alone, so food in quick succession does not start a
        // second one on top of it.
        if (!Tween.IsMoving(m_BowlPieceParent))
            Tween.Scale(m_BowlPieceParent, new(1.1f, 0.9f, 1), 0.08f).Loop(1, thereAndBack: true);

        // The flag keeps the half meal to one time. Other food only pleases an animal that is
        // standing, so a meal is not broken off.
        if (Done >= 0.5f && !_isPlayHalfEat)
        {
            _isPlayHalfEat = true;
            eat(food, "boss_xuruo_chidongxi", "boss_zhengchang_zhanli");
        }
        else if (Done >= 1) eat(food, "boss_zhengchang_chidongxi", "boss_chibao");
        else if (_bossAnim?.Playing == stance + "zhanli") react("kaixin");
    }

    public override void updateRoleStep()
    {
        // isCollect covers one step only, so it is read here and then cleared. Hunger shows once
        // more than HUNGRY_STEP steps in a row brought nothing, and the count starts again.
        _dontEatCount = isCollect ? 0 : _dontEatCount + 1;
        isCollect = false;
        if (_dontEatCount > HUNGRY_STEP)
        {
            _dontEatCount = 0;
            react("ele");
        }
        if (_squirrel != null) _squirrel.Step();
        else if (goals is BossGoals { Skill: not "", Round: BossGoals.Throws }) react("kaixin");
    }

    public override void loseHeart() => _bossAnim?.Play("boss_xuruo_zhanli", true);

    public override void playAddFiveStepAnim() => react("kaixin");

    public override void hideRoles()
    {
        m_BossPos.Active = m_SongshuPos.Active = false;
    }

    // It empties the bowl, and is another animal afterwards.
    private void eat(PictureFrame? food, string meal, string after)
    {
        if (_bossAnim != null) DecorUtil.Serve(_bossAnim, food);
        _bossAnim?.Play(meal);
        _bossAnim?.Queue(after, true);
        // Taken before the index moves to the end, or the number of pieces to clear would be lost.
        int full = _bowlPieceIndex;
        // What comes while it eats is eaten at once.
        _bowlPieceIndex = m_BowlPieces.Length;
        for (int i = 0; i < full; i++)
        {
            // The last piece in goes first. With 3 in the bowl they vanish after 0.5, 0.62 and
            // 0.74 seconds, and the bowl opens again at 0.86.
            var piece = m_BowlPieces[full - 1 - i].Node;
            Tween.Delay(piece, 0.5f + i * 0.12f, () => piece.Active = false);
        }
        Tween.Delay(this, 0.5f + full * 0.12f, () => _bowlPieceIndex = 0);
    }

    private void react(string animation)
    {
        _bossAnim?.Play(stance + animation);
        _bossAnim?.Queue(stance + "zhanli", true);
    }

    private void showBar()
    {
        m_BossHpText.Text = Percent + "%";
        m_BossHpImage.Rect.Size = m_BossHpImage.Rect.Size with { X = Done * _bossHpLength };
        m_BossHpImage.Node.Active = Done > 0;
    }
}
