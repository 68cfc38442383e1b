namespace ClientCore;

/// <summary>Says what is wrong with a level in the words of the panel where it is set, with English beside them.</summary>
public static class LevelWords
{
    private static readonly Dictionary<string, string> Captions = new()
    {
        ["leveltype"] = "过关判定 (goal)",
        ["step"] = "步数 (steps)",
        ["weight"] = "权重 (weight)",
        ["target_common"] = "收集 (collect)",
        ["target_common.count"] = "数量 (number)",
        ["target_common.pet_id"] = "宠物ID (pet)",
        ["target_boss.boss"] = "BOSS",
        ["target_boss.hp"] = "HP",
        ["target_boss.target"] = "伤害 (damage)",
        ["battle"] = "对战 (duel)",
        ["battle.pet_id"] = "对战 BOSS (rival)",
        ["target_collect"] = "收集下落 (bring down)",
        ["weekly_next"] = "下一张 (next map)",
        ["weekly_type"] = "类型 (race)",
        ["weekly_params"] = "参1 (hits)",
        ["piece_setting"] = "棋子机率方差 (what falls)",
        ["grid"] = "开关 (ground)",
        ["piece"] = "棋子 (pieces)",
        ["portType"] = "入口 (entries)",
        ["portal"] = "虫洞 (portals)",
        ["hidden"] = "埋藏 (buried)",
        ["conveyor"] = "传送带 (belts)",
    };

    public static string Say(EditorModelLevel level, LevelFault fault) => $"{CaptionOf(level, fault)}: {fault.Text}";

    private static string CaptionOf(EditorModelLevel level, LevelFault fault)
    {
        if (fault.Key == "star") return $"{fault.Entry + 1}星 (stars)";
        // A duel keeps its rival, and what is painted, among the goals.
        string key = level.leveltype == "battle" ? fault.Key.Replace("target_common", "battle") : fault.Key;
        for (; key != ""; key = key[..Math.Max(0, key.LastIndexOf('.'))])
            if (Captions.TryGetValue(key, out string? caption)) return caption;
        return fault.Key;
    }
}
