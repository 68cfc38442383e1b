namespace ClientCore;

/// <summary>What a level asks for.</summary>
public sealed partial class Level
{
    public string _levelType = "common";
    public int _bossID;
    public int _BossHp;
    public List<EditorModelPieceItem> targets = [];
    public TARGET_TYPE m_TargetType;

    /// <summary>"common", "collect", "boss", "chest", "weekly" or "battle".</summary>
    public string getType() => _levelType;

    public int getBoss() => _bossID;
    public int getBossHp() => _BossHp;

    /// <summary>The goals, to be counted down; a boss or chest keeps its own list, which is only read.</summary>
    public List<EditorModelPieceItem> getTargetCopy() =>
        _levelType is "boss" or "chest" ? config.target_boss!.target : targets.ConvertAll(copy);

    /// <summary>A wanted obstacle as most of them stand on the board: with its icing, not bare as at its end.</summary>
    public int getLook(int piece)
    {
        if (!TableDB.Singleton.ObstacleTable.ContainsRow(piece)) return piece;
        string name = Common.getPieceNameByID(piece);
        return config.piece.SelectMany(layer => layer.row).SelectMany(row => row.col)
            .Where(id => id > 0 && Common.getPieceNameByID(id) == name)
            .GroupBy(id => id).MaxBy(same => (same.Count(), same.Key))?.Key ?? getThrown(name) ?? piece;
    }

    /// <summary>An obstacle that a hungry animal brings along: none of them stands on the board at first.</summary>
    private int? getThrown(string name) => TableDB.Singleton.PetTable.Find(_bossID) is { } boss
        ? TableDB.Singleton.ObstacleTable
            .Find(row => row.m_ObstacleName == name && row.m_ObstaclePath == boss.m_InGameSkill.Trim())?.m_ID
        : null;

    public int getTargetCount() => m_TargetType switch
    {
        TARGET_TYPE.COMMON => targets.Count,
        TARGET_TYPE.HIDDEN or TARGET_TYPE.COLLECT or TARGET_TYPE.COOKY => targets[0].count,
        _ => 0,
    };

    /// <summary>Later kinds win over earlier ones.</summary>
    private void initTargets()
    {
        _levelType = config.leveltype;
        var boss = config.target_boss;

        if (_levelType == "common") setCommon();
        if (_levelType == "collect" || config.target_collect.Count > 0)
            setSingle("collect", TARGET_TYPE.COLLECT, new(0, PieceIds.Collect, config.target_collect.Count));
        if (_levelType == "boss" || (_levelType != "chest" && boss is { target.Count: > 0 }))
        {
            _levelType = "boss";
            setBoss(TARGET_TYPE.BOSS, boss!);
        }
        if (_levelType == "weekly" || config.weekly_next != 0)
            setSingle("weekly", TARGET_TYPE.WEEKLY, new(0, PieceIds.Fish, config.weekly_type));
        if (_levelType == "battle" && config.target_common is [{ piece: PieceIds.Stream }, { piece: PieceIds.RivalStream }, ..])
        {
            m_TargetType = TARGET_TYPE.BATTLE;
            targets.AddRange(config.target_common[..2].ConvertAll(copy));
            _bossID = targets[0].pet_id;
        }
        if (_levelType == "chest" && boss is { target.Count: > 0 }) setBoss(TARGET_TYPE.CHEST, boss);
    }

    private void setCommon()
    {
        m_TargetType = TARGET_TYPE.COMMON;
        // The animals know a kind by its first piece.
        targets = config.target_common.ConvertAll(item =>
            new EditorModelPieceItem(item.pet_id, Common.getKindByID(item.piece), item.count));
        if (targets is [{ piece: PieceIds.Biscuits }]) m_TargetType = TARGET_TYPE.COOKY;
        if (targets is [{ piece: PieceIds.Stream }])
        {
            // The file says how many cells are covered from the start: the others remain to be done.
            m_TargetType = TARGET_TYPE.STREAM;
            targets[0].count = getGridCount() - targets[0].count;
        }
    }

    private void setSingle(string type, TARGET_TYPE targetType, EditorModelPieceItem target)
    {
        _levelType = type;
        m_TargetType = targetType;
        targets = [target];
    }

    private void setBoss(TARGET_TYPE targetType, EditorModelBossItem boss)
    {
        m_TargetType = targetType;
        _bossID = StringUtils.StringToInt(boss.boss);
        _BossHp = boss.hp;
    }

    public void initHiddens()
    {
        hiddens = [.. config.hidden.Select(group => new HiddenType { count = group.count, list = corners(group) })];
        int count = hiddens.Sum(group => group.count);
        if (count <= 0) return;
        if (m_TargetType != TARGET_TYPE.WEEKLY) m_TargetType = TARGET_TYPE.HIDDEN;
        targets.Add(new(0, PieceIds.Buried, count));
    }

    /// <summary>Collect pieces that lie on the board from the start count beside those that come later.</summary>
    private void initCollect()
    {
        if (_levelType != "collect" && config.target_collect.Count == 0) return;
        var target = targets.FindLast(item => item.piece == PieceIds.Collect);
        for (int x = 0; x < config.column; x++)
            for (int y = 0; y < config.row; y++)
            {
                if (!isValid(x, y) || getPieceForLayer(EditorModelLevel.Middle, x, y) != "collect") continue;
                if (target != null) target.count++;
                else targets.Add(new(0, PieceIds.Collect, config.target_collect.Count));
            }
    }

    private static EditorModelPieceItem copy(EditorModelPieceItem item) => new(item.pet_id, item.piece, item.count);
}
