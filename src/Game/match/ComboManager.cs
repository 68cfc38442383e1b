namespace ClientCore;

/// <summary>Counts the groups that one move crushes: the count raises scores and sounds, and a long cascade is praised.</summary>
public sealed class ComboManager
{
    private const int FirstComboSound = 4, LastComboSound = 8, FirstPraiseSound = 99, FirstPraise = 4;

    /// <summary>
    /// Over the heads of the guests, whose wishes lie before them, and elsewhere below the bubble with what is wanted: neither a row
    /// that can be played nor a wish is covered.
    /// </summary>
    private static readonly Vector3 AboveGuests = new(0, 4.6f, -8), AboveBoard = new(0, 3.1f, -8);

    /// <summary>
    /// In a duel the pets and their honey stand there, and whose turn comes next waits for the praise; after the winning move those
    /// who cheer do.
    /// </summary>
    private static readonly Vector3 OnBoard = new(0, -1, -8);

    /// <summary>Seconds for which a praise is on the screen.</summary>
    public const float PraiseTime = 1.7f;

    private static readonly string[] _imageList = ["good", "greet", "amazing", "excellent", "unbelievable"];
    private static readonly List<Node> _comboAnimations = [];

    private int _comboCount = -1, _feastCount;

    /// <summary>A praise is on the screen.</summary>
    public bool isComboTween;

    public void resetCombo() => _comboCount = 0;

    public void addCombo(int count)
    {
        if (GridManager.Instance().targetManager.isEnd)
        {
            // The feast after a win is no cascade, but it has its tune.
            _comboCount = 0;
            AudioMain.Singleton.eventInit(FirstComboSound + _feastCount++ % (LastComboSound - FirstComboSound + 1));
            return;
        }
        _comboCount += count;
        if (_comboCount > 1) AudioMain.Singleton.eventInit(Math.Min(_comboCount + FirstComboSound - 2, LastComboSound));
    }

    private static Vector3 Place => GridManager.Instance() switch
    {
        { targetManager.goals.IsMet: true } or { level.m_TargetType: TARGET_TYPE.BATTLE } => OnBoard,
        { level.m_TargetType: TARGET_TYPE.COMMON } => AboveGuests,
        _ => AboveBoard,
    };

    /// <summary>What scores are multiplied by.</summary>
    public int getCombo() => GridManager.Instance().weeklyMatch is WeeklyMatchXMAS ? 1 : _comboCount;

    /// <summary>The cascade is over: four groups and more get a word that flies across the board.</summary>
    public void commitCombo()
    {
        if (_comboCount < FirstPraise || GridManager.Instance().targetManager.isEnd) return;
        int index = Math.Min(_comboCount - FirstPraise, _imageList.Length - 1);
        _comboCount = 0;
        // A rival is not praised, nor is the player for what the rival did.
        if (GridManager.Instance().ai_battle.m_turn == AI_BATTLE_TURN.AI) return;
        if (PrefabPoolManager.Singleton.SpawnObject(_imageList[index], PREFAB_TYPE.TEXTURE, 1) is not { } text) return;
        _comboAnimations.Add(text);
        BoardScene.Lift(text);
        isComboTween = true;
        if (index < 2) fly(text, Place with { X = 6 }, Place with { X = -8 });
        else if (index < 4)
            fly(text, Place with { Y = MathF.CopySign(8, Place.Y) }, Place with { Y = MathF.CopySign(9, Place.Y) });
        else shrink(text);
        AudioMain.Singleton.eventInit(FirstPraiseSound + index);
    }

    private void fly(Node text, Vector3 from, Vector3 to)
    {
        const float flight = 0.6f, stay = 0.9f;
        text.Position = from;
        Tween.Move(text, Place, flight, Ease.InOutElastic);
        Tween.Move(text, to, 0.2f, Ease.InQuad, flight + stay).Then(() => finish(text));
    }

    private void shrink(Node text)
    {
        text.Position = Place;
        Common.slam(text);
        Tween.Fade(text, 0, 0.2f, Ease.InQuad, 1.3f).Then(() => finish(text));
    }

    private void finish(Node text)
    {
        _comboAnimations.Remove(text);
        isComboTween = false;
        text.Alpha = 1;
        PrefabPoolManager.Singleton.DespawnObject(text, PREFAB_TYPE.TEXTURE);
    }

    /// <summary>Takes every praise off the screen; a scene that is left does so.</summary>
    public static void ClearComboAnimations()
    {
        // One that is given back ends its flight, and with it its place in the list.
        foreach (var text in _comboAnimations.ToArray()) PrefabPoolManager.Singleton.DespawnObject(text, PREFAB_TYPE.TEXTURE);
        _comboAnimations.Clear();
    }
}
