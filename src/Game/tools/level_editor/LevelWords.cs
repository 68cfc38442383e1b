namespace ClientCore;

/// <summary>Says what is wrong with a level in the words of the panel where it is set.</summary>
public static class LevelWords
{
    private static readonly Dictionary<string, string> Captions = new()
    {
        ["leveltype"] = "过关判定",
        ["step"] = "步数",
        ["weight"] = "权重",
        ["target_common"] = "收集",
        ["target_common.count"] = "数量",
        ["target_common.pet_id"] = "宠物ID",
        ["target_boss.boss"] = "BOSS",
        ["target_boss.hp"] = "HP",
        ["target_boss.target"] = "伤害",
        ["battle"] = "对战",
        ["battle.pet_id"] = "对战 BOSS",
        ["target_collect"] = "收集下落",
        ["weekly_next"] = "下一张",
        ["weekly_type"] = "类型",
        ["weekly_params"] = "参1",
        ["piece_setting"] = "棋子机率方差",
        ["grid"] = "开关",
        ["piece"] = "棋子",
        ["portType"] = "入口",
        ["portal"] = "虫洞",
        ["hidden"] = "埋藏",
        ["conveyor"] = "传送带",
    };

    public static string Say(EditorModelLevel level, LevelFault fault) => $"{CaptionOf(level, fault)}: {fault.Text}";

    private static string CaptionOf(EditorModelLevel level, LevelFault fault)
    {
        if (fault.Key == "star") return $"{fault.Entry + 1}星";
        // A duel keeps its rival, and what is painted, among the goals.
        string key = level.leveltype == "battle" ? fault.Key.Replace("target_common", "battle") : fault.Key;
        for (; key != ""; key = key[..Math.Max(0, key.LastIndexOf('.'))])
            if (Captions.TryGetValue(key, out string? caption)) return caption;
        return fault.Key;
    }
}
