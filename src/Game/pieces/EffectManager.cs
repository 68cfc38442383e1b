namespace ClientCore;

/// <summary>
/// Plays the short effects of a level. The game never waits for a picture: what follows an effect follows its time.
/// </summary>
/// <remarks>An effect that ends by itself is one line of the catalogue in the other files of this class.</remarks>
public static partial class EffectManager
{
    // Effects that the debug panel has switched to another look: 0 is that of the table.
    private static readonly Dictionary<PIECE_EFFCT_TYPE, int> Looks = [];

    static EffectManager() => Singletons.OnReset(Looks.Clear);

    /// <summary>What follows an effect belongs to the level; outside of one to the scene.</summary>
    private static ILife life => GridManager.Instance().getMain() is { Alive: true } level ? level : World.Scene;

    /// <summary>The file of an effect, by its row in the table; empty for an unknown one.</summary>
    public static string getFileNameFromPieceEffctTable(PIECE_EFFCT_TYPE number)
    {
        var table = TableDB.Singleton.PieceEffctTable;
        if (table.ContainsRow((int)number)) return table[(int)number].m_PieceEffectName;
        ToolsFunctions.LogError($"Init Scene Error! PieceEffctTable id error! PieceEffctTable id is[{(int)number}]");
        return "";
    }

    /// <summary>Goes on to the next look of an effect, and after the last one back to that of the table.</summary>
    public static void switchEffect(PIECE_EFFCT_TYPE type) =>
        Looks[type] = (Looks.GetValueOrDefault(type) + 1) % (holders(type).Length + 1);

    /// <summary>The file of an effect in its current look.</summary>
    public static string checkEffectNameNeedChange(PIECE_EFFCT_TYPE type) =>
        Looks.GetValueOrDefault(type) is > 0 and var index
            ? holders(type)[index - 1]
            : getFileNameFromPieceEffctTable(type);

    private static string[] holders(PIECE_EFFCT_TYPE type) =>
        TableDB.Singleton.PieceEffctTable.Find((int)type)?.m_PieceEffectHolders.Split(',') ?? [];

    /// <summary>An effect from the pool, or none when there is no such file.</summary>
    public static Node? initEffectByName(string name) =>
        name == "" ? null : PrefabPoolManager.Singleton.SpawnObject(name, PREFAB_TYPE.EFFECT, 1);

    /// <summary>Plays an effect at a place in the world, below a node of the scene such as "board".</summary>
    public static Node playEffectByName(string name, Vector3 position, Vector3 rotation, string parent)
    {
        var effect = spawn(name);
        if (World.Find(parent) is { } above) effect.SetParent(above, keepWorld: false);
        effect.Position = position;
        effect.Angles += rotation;
        return effect;
    }

    /// <summary>Hangs an effect on an object: the position counts from there.</summary>
    public static Node playEffectByName(string name, Vector3 position, Vector3 rotation, Node parent)
    {
        var effect = spawn(name);
        effect.SetParent(parent, keepWorld: false);
        effect.LocalPosition = position;
        effect.Angles += rotation;
        return effect;
    }

    private static Node spawn(string name) => initEffectByName(name) ?? initEffectByName("empty") ?? new("empty");

    private static void remove(Node effect) => PrefabPoolManager.Singleton.DespawnObject(effect, PREFAB_TYPE.EFFECT);

    /// <summary>Plays an effect for some time, and then what comes after it.</summary>
    private static Node play(PIECE_EFFCT_TYPE type, Vector3 position, float seconds, Action? done = null, int sound = 0,
        float angle = 0, string parent = "board") =>
        play(getFileNameFromPieceEffctTable(type), position, seconds, done, sound, angle, parent);

    private static Node play(string name, Vector3 position, float seconds, Action? done = null, int sound = 0, float angle = 0,
        string parent = "board")
    {
        var effect = hold(name, position, sound, angle, parent);
        Tween.Delay(life, seconds, () => finish(effect, done));
        return effect;
    }

    /// <summary>Plays an effect that its caller ends.</summary>
    private static Node hold(PIECE_EFFCT_TYPE type, Vector3 position) => hold(getFileNameFromPieceEffctTable(type), position);

    private static Node hold(string name, Vector3 position, int sound = 0, float angle = 0, string parent = "board")
    {
        if (sound != 0) AudioMain.Singleton.eventInit(sound);
        return playEffectByName(name, position, new(0, 0, angle), parent);
    }

    /// <summary>Plays an effect that flies to a place, and then what comes after it.</summary>
    private static void fly(PIECE_EFFCT_TYPE type, Vector3 from, Vector3 to, float seconds, Ease ease, Action? done,
        string parent = "board")
    {
        var effect = hold(getFileNameFromPieceEffctTable(type), from, parent: parent);
        Tween.Move(effect, to, seconds, ease);
        Tween.Delay(life, seconds, () => finish(effect, done));
    }

    private static void finish(Node effect, Action? done)
    {
        done?.Invoke();
        remove(effect);
    }
}
