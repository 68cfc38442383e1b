namespace ClientCore;

/// <summary>
/// The feast after a win: a banner, then the specials that stand on the board go off, then the steps that are left become
/// specials too, and all of them go off one by one until the board rests.
/// </summary>
public static partial class Bonus
{
    private const int PassedSound = 180;
    private const int StreamDelay = 120, BannerDelay = 60;

    /// <summary>The specials that stood on the board have gone off: the steps are next.</summary>
    public static bool needPreBoom;

    /// <summary>The step counter, from which the steps fly.</summary>
    private static Vector3 _boardPos;

    private static GridManager Board => GridManager.Instance();
    private static StateMachine<LogicMain> turn => Board.getMain().GetFSM();

    public static void init() => needPreBoom = false;

    public static void startBonus()
    {
        _boardPos = getBoardPos();
        _boomed = false;
        // Praise for the last move comes first.
        int delay = Board.comboManager.isComboTween ? Common.getFrames(ComboManager.PraiseTime) : 0;
        FrameScheduler.Instance().add(delay, guoguanAnimation);
        if (Board.level.m_TargetType == TARGET_TYPE.STREAM)
        {
            playStreamCollect();
            delay += StreamDelay;
        }
        FrameScheduler.Instance().add(delay + BannerDelay, curshBeforeBonus);
    }

    public static Vector3 getBoardPos()
    {
        Label? steps = UIManager.Singleton.GetWindow<GameWindow>(UIWindowType.UI_GAME_MAIN)?.m_step;
        return (steps?.Node.Position ?? default) with { Z = -1 };
    }

    /// <summary>The banner of a level that is passed.</summary>
    public static void guoguanAnimation()
    {
        EffectManager.playFinishLevelEffect(Vector3.Zero);
        AudioMain.Singleton.eventInit(PassedSound);
        AudioMain.Singleton.eventInit(Sounds.Cheer);
        if (PrefabPoolManager.Singleton.SpawnObject("guoguan", PREFAB_TYPE.TEXTURE, 1) is not { } banner) return;
        if (banner.GetBelow<Label>() is { } title) title.Text = bannerText();
        BoardScene.Place(banner, BoardScene.Pieces, new(0, 0, -8));
        Common.slam(banner);
        Tween.Fade(banner, 0, 0.2f, Ease.InQuad, delay: 1).Then(() =>
        {
            PrefabPoolManager.Singleton.DespawnObject(banner, PREFAB_TYPE.TEXTURE);
            banner.Alpha = 1;
        });
    }

    private static string bannerText() => Board.level.m_TargetType == TARGET_TYPE.BATTLE
        ? TDictionary.SGetString(TEXTINFO_TYPE.DUEL_WON, [Duellist.NameOf(AiBattlePetSkill.PetID)])
        : TDictionary.SGetString(TEXTINFO_TYPE.LEVEL_DONE);

    /// <summary>Sets off the specials that stand on the board; in a battle every obstacle breaks too.</summary>
    public static void curshBeforeBonus()
    {
        var specials = getSpecialPieceList();
        if (Board.level.m_TargetType == TARGET_TYPE.BATTLE)
            foreach (var grid in cells().Where(grid => grid.isObstacle()))
            {
                needPreBoom = true;
                grid.getHighestPiece()!.hp = 1;
                grid.getHighestPiece()!.onCrush("Special");
            }
        foreach (var cell in specials)
        {
            needPreBoom = true;
            crush(Board.m_grids[cell.x, cell.y].getHighestPiece());
        }
        if (needPreBoom) turn.ChangeState(MainState_CheckAndCrush.Instance());
        else showBonusAnimation();
    }

    /// <summary>Leads over to the steps, or to the end when none is left.</summary>
    public static void showBonusAnimation()
    {
        int delay = 0;
        if (Board.level.m_TargetType == TARGET_TYPE.BATTLE)
        {
            Board.ai_battle.playPlayerWinEffect();
            FrameScheduler.Instance().add(60,
                () => EffectManager.playBattlePlayerWinFullScreenEffect(Common.getPiecePosition(4, 4), () => { }));
            delay = 80;
        }
        if (Board.targetManager.getStep() == 0)
        {
            FrameScheduler.Instance().add(delay + 60, () => turn.ChangeState(MainState_Bonus.Instance()));
            return;
        }
        FrameScheduler.Instance().add(delay + 20, () => EffectManager.playBonusStartEffect(Vector3.Zero));
        FrameScheduler.Instance().add(delay + 120, prepareBoom);
    }

    /// <summary>Sets off one special, and the next one six ticks later, until the board rests.</summary>
    public static void crushPieceInList()
    {
        crush(cells().Select(grid => grid.getHighestPiece()).FirstOrDefault(waits));
        if (turn.CurrentState() is not MainState_Idle) FrameScheduler.Instance().add(6, crushPieceInList);
    }

    private static bool waits(BasePiece? piece) =>
        piece != null && Common.isStringASpecial(piece.name)
            && (piece is Wrapped wrapped ? !wrapped.anti_crush_lock : !piece.isCrushing);

    private static void crush(BasePiece? piece)
    {
        if (piece == null) return;
        piece.moveable = true;
        piece.onCrush("Special");
    }

    /// <summary>The cells of the level, column by column.</summary>
    private static IEnumerable<Grid> cells() => Board.Columns().Where(grid => Board.level.isValid(grid.x, grid.y));

    public static List<Cell> getSpecialPieceList() => list(piece => Common.isStringASpecial(piece.name));

    public static List<Cell> getRandomPieceList() => list(piece => piece.name == "normal");

    private static List<Cell> list(Func<BasePiece, bool> wanted) =>
        [.. cells().Where(grid => !grid.isObstacle() && grid.getHighestPiece() is { } piece && wanted(piece))
            .Select(grid => new Cell(grid.x, grid.y))];
}
