namespace ClientCore;

/// <summary>A sign on the map for something that opens later. It bobs; a tap tells behind which level.</summary>
public sealed class LevelModuleTip : Component
{
    /// <summary>The home of the pets. Like every feature it has its word in the name of its sign.</summary>
    public const string Home = "Manual";

    private static readonly (string Word, TEXTINFO_TYPE Text, int Level)[] Features =
    [
        (Home, TEXTINFO_TYPE.LEVELP_TIP_MANUAL, 7),
        ("Sign", TEXTINFO_TYPE.LEVELP_TIP_SIGN, 5),
        ("Task", TEXTINFO_TYPE.LEVELP_TIP_TASK, 9),
        ("Easy", TEXTINFO_TYPE.LEVELP_TIP_EASYLEVEL, 15),
        ("Battle", TEXTINFO_TYPE.LEVELP_TIP_BATTLEMATCH, 20),
    ];

    /// <summary>The part that floats.</summary>
    [Layout] public Node m_PopInfo = null!;

    public void onClick() => Tell(Node.Name);

    /// <summary>Says after which level a feature opens.</summary>
    public static void Tell(string feature)
    {
        foreach (var (word, text, level) in Features)
        {
            if (!feature.Contains(word)) continue;
            PMessagePop.ShowWith(text, level);
            return;
        }
    }

    protected override void Start() =>
        Tween.MoveLocalY(m_PopInfo, m_PopInfo.LocalPosition.Y + 20, 0.5f, Ease.OutQuad).Loop(thereAndBack: true);
}
