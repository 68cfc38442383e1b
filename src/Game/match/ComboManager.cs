namespace ClientCore;

/// <summary>Counts the groups that one move crushes: the count raises scores and sounds, and a long cascade is praised.</summary>
public sealed class ComboManager
{
    private const int FirstComboSound = 4, LastComboSound = 8, FirstPraiseSound = 99, FirstPraise = 4;

    /// <summary>
    /// On the ledge with the stars, where every level has room for one line: no guest, no wish and no fruit is covered.
    /// </summary>
    private static readonly Vector3 Place = new(0, 2.28f, -8);

    /// <summary>Seconds for which a praise is on the screen.</summary>
    public const float PraiseTime = 1.7f;

    private static readonly string[] ImageList = ["good", "greet", "amazing", "excellent", "unbelievable"];
    private static readonly List<Node> ComboAnimations = [];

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

    /// <summary>What scores are multiplied by.</summary>
    public int getCombo() => GridManager.Instance().weeklyMatch is WeeklyMatchXMAS ? 1 : _comboCount;

    /// <summary>The cascade is over: four groups and more get a word that flies across the board.</summary>
    public void commitCombo()
    {
        if (_comboCount < FirstPraise || GridManager.Instance().targetManager.isEnd) return;
        int index = Math.Min(_comboCount - FirstPraise, ImageList.Length - 1);
        _comboCount = 0;
        // A rival is not praised, nor is the player for what the rival did.
        if (GridManager.Instance().ai_battle.m_turn == AI_BATTLE_TURN.AI) return;
        if (PrefabPoolManager.Singleton.SpawnObject(ImageList[index], PREFAB_TYPE.TEXTURE, 1) is not { } text) return;
        ComboAnimations.Add(text);
        BoardScene.Lift(text);
        isComboTween = true;
        if (index < 2) fly(text, Place with { X = 6 }, Place with { X = -8 });
        else if (index < 4) fly(text, Place with { Y = 8 }, Place with { Y = 9 });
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
        ComboAnimations.Remove(text);
        isComboTween = false;
        text.Alpha = 1;
        PrefabPoolManager.Singleton.DespawnObject(text, PREFAB_TYPE.TEXTURE);
    }

    /// <summary>Takes every praise off the screen; a scene that is left does so.</summary>
    public static void ClearComboAnimations()
    {
        // One that is given back ends its flight, and with it its place in the list.
        foreach (var text in ComboAnimations.ToArray()) PrefabPoolManager.Singleton.DespawnObject(text, PREFAB_TYPE.TEXTURE);
        ComboAnimations.Clear();
    }
}
