namespace ClientCore;

/// <summary>
/// What the player's pet does when a duel begins. It shows what it does, and the board follows when the flight has arrived.
/// </summary>
public static class AiBattlePetSkill
{
    private const int Hammer = 4, Refresh = 5, Exchange = 6;
    private const int LessonPet = 9, HelpSound = 328;

    /// <summary>Seconds from the pet to the board.</summary>
    private const float DelayTime = 1.8f;

    private static readonly object LockOwner = new();

    private static GridManager Board => GridManager.Instance();

    /// <summary>The pet that plays for the player in this duel.</summary>
    public static int PetID => PetFor(Board.getLevelConfig().getIntLevelName());

    /// <summary>The chosen one; in the first lesson always the same.</summary>
    public static int PetFor(int level) => level == LevelStart.BattleTutorial ? LessonPet : GameRecord.User.battleHeadID;

    /// <summary>The pet is at it, and nobody can move.</summary>
    public static bool IsShown => Board.itemLock.IsHeldBy(LockOwner);

    /// <summary>Tools are in their places before the level shows them.</summary>
    public static void init() => forEachSkill((skill, count) =>
    {
        if (toolOf(skill) is { } tool && Board.temp_item.ContainsKey((int)tool)) Board.temp_item[(int)tool] += count;
    });

    /// <summary>The start hint has gone: the pet does all it can, and nobody moves until it is done.</summary>
    public static void initAfterNoticeBoard()
    {
        if (!TableDB.Singleton.PetTable.ContainsRow(PetID)) return;
        AiBattle.tell(BATTLE_MATCH_UPDATE_TYPE.PET_SKILL_ANIMATION);
        AudioMain.Singleton.eventInit(HelpSound);
        Board.itemLock.Hold(LockOwner);
        forEachSkill(applySkill);
        later(() =>
        {
            Board.itemLock.Release(LockOwner);
            // What was broken makes room, and what was changed can be moved in other ways.
            Board.ai_battle.skipIdle = true;
            Board.getMain().GetFSM().ChangeState(MainState_CheckAndCrush.Instance());
        });
    }

    private static void forEachSkill(Action<int, int> apply)
    {
        if (TableDB.Singleton.PetTable.Find(PetID) is not { } pet) return;
        for (int i = 0; i < pet.m_BattleSkillID.Length; i++) apply(pet.m_BattleSkillID[i], pet.m_BattleSkillParam[i]);
    }

    private static void applySkill(int skill, int count)
    {
        switch (skill)
        {
            case 0:
                change(count,
                    () => Constants.bonus_special_pieces[ToolsFunctions.GetRandom(0, Constants.bonus_special_pieces.Length)]);
                break;
            case 1: addStep(count); break;
            case 2: aim(count, grid => grid.isObstacle(), grid => grid.getHighestPiece()?.onCrush("")); break;
            case 3: change(count, () => "_fish"); break;
            case Hammer or Refresh or Exchange: showTool(skill); break;
            case 7: aim(count, grid => isPlain(grid) && grid.takesStream(0), grid => grid.createStream(0)); break;
            case 8: aim(count, isPlain, grid => turnInto(grid, "bomb")); break;
        }
    }

    private static Item_Type? toolOf(int skill) => skill switch
    {
        Hammer => Item_Type.HAMMER,
        Refresh => Item_Type.REFRESH,
        Exchange => Item_Type.EXCHANGE,
        _ => null,
    };

    /// <summary>Turns plain fruits into specials of their colour.</summary>
    private static void change(int count, Func<string> kind) =>
        aim(count, isPlain, grid =>
        {
            if (grid.getHighestPiece() is { pieceColor: not (null or "bomb") } piece) turnInto(grid, piece.pieceColor + kind());
        });

    /// <summary>What a fruit becomes springs up in a light of its own: that of the flight has faded by then.</summary>
    private static void turnInto(Grid grid, string special)
    {
        grid.getHighestPiece()?.ToSpecial(special);
        if (grid.middlePiece is { } made) Common.resize(made, 0.6f, 1, 0.3f, Ease.OutBack);
        EffectManager.playMovedByToolEffect(Common.getPiecePosition(grid.x, grid.y));
    }

    private static bool isPlain(Grid grid) => grid.getHighestPiece() is { name: "normal" };

    /// <summary>Does something to so many cells; the same one again only when there are no others.</summary>
    private static void aim(int count, Func<Grid, bool> suits, Action<Grid> act)
    {
        Grid[] all = [.. Board.Columns().Where(grid => grid.enabled && suits(grid))];
        List<Grid> targets = [];
        for (int i = 0; i < count && all.Length > 0; i++)
        {
            if (targets.Count == 0) targets.AddRange(all);
            var target = targets[ToolsFunctions.GetRandom(0, targets.Count)];
            targets.Remove(target);
            flyTo(Common.getPiecePosition(target.x, target.y));
            later(() => act(target));
        }
    }

    private static void addStep(int count)
    {
        Board.targetManager.addStep(count);
        later(() => GameWindow.Tell(GAME_UI_UPDATE_TYPE.STEP, Board.targetManager.getStep()));
        if (GameWindow.Current is { } game) flyTo(game.m_TutorialStep.Position);
    }

    private static void showTool(int skill)
    {
        if (GameWindow.Current is { } game) flyTo(game.m_itemManager.itemImage[skill - Hammer].Node.Position);
    }

    private static void flyTo(Vector3 place) => AiBattle.tell(BATTLE_MATCH_UPDATE_TYPE.PET_SKILL_FLY_EFFECT, place);

    private static void later(Action action) => FrameScheduler.Instance().add(Common.getFrames(DelayTime), action);
}
