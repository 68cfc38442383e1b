using System.Collections;

namespace ClientCore;

// Where levels lie on the road, and how far it is scrolled to see them. The road begins at the bottom.
public sealed partial class BigMap
{
    /// <summary>The height of one land.</summary>
    public const float MAP_HEIGHT = 1024;

    /// <summary>
    /// How far below the middle a level lies when the map rests for it, and from which place on that is lower: there neither the
    /// level nor who stands beside it lies under the buttons at the sides, which reach further down at the right.
    /// </summary>
    private const float Below = 68, BelowAtRight = 128, Right = 540;

    /// <summary>
    /// How far below the middle the level before it lies at most: the player stands there as long as the gate between them is closed.
    /// </summary>
    private const float BelowBefore = 340;

    private Rect Road => warpContent.content!;

    /// <summary>Where a level's button stands on the road.</summary>
    public static Vector3 getLevelBtnPos(int level)
    {
        TableLevelBtn button = TableDB.Singleton.LevelBtnTable[level];
        return new(button.m_AxisX, MAP_HEIGHT * (LandOf(button) - 1) + button.m_AxisY, 0);
    }

    /// <summary>How far the road is scrolled when the map rests for a level, as far as the ends allow.</summary>
    public static float getLevelDeltaPos(int level)
    {
        if (!HasButton(level)) return 0;
        float road = MAP_HEIGHT * TableDB.Singleton.BigMapTable.RowCount() - TableGameConfig.Row.m_LastMapReduceHeight;
        Vector3 place = getLevelBtnPos(level);
        float middle = place.Y + (place.X > Right ? BelowAtRight : Below);
        if (HasButton(level - 1)) middle = Math.Min(middle, getLevelBtnPos(level - 1).Y + BelowBefore);
        return Math.Clamp(middle - Global.screenSize.Y / 2, 0, road - Global.screenSize.Y);
    }

    /// <summary>How far a level is from the current one.</summary>
    public static float getLevelDeltaLenght(int level) => getLevelDeltaPos(level) - getLevelDeltaPos(Levels.m_CurLevel);

    /// <summary>Where the player's marker stands for a level: beside the button.</summary>
    public static Vector3 getLevelTipPos(int level)
    {
        if (!HasButton(level))
        {
            ToolsFunctions.LogError($"BigMap getLevelTipPos error level:{level}");
            return getLevelBtnPos(1);
        }
        TableLevelBtn button = TableDB.Singleton.LevelBtnTable[level];
        // Three figures fill a large button.
        float aside = level > 99 && button.m_Type == LevelBtnEffectCtrl.Big ? 74 : 60;
        return getLevelBtnPos(level) + new Vector3(button.m_Direction > 1 ? -aside : aside, -15, 0);
    }

    /// <summary>The button of a level; none while its land is not built.</summary>
    public LevelBtnEffectCtrl? getLevelBtn(int level)
    {
        if (!HasButton(level)) return null;
        int land = LandOf(TableDB.Singleton.LevelBtnTable[level]);
        int index = level - TableDB.Singleton.BigMapTable[land].m_InitLevel;
        return Road.Node.Find($"{land - 1}")?.Get<BigMapItem>()?.buttons.Children.ElementAtOrDefault(index)
            ?.Get<LevelBtnEffectCtrl>();
    }

    /// <summary>Jumps to a level.</summary>
    public void locateLevel(int level)
    {
        if (!HasButton(level)) return;
        warpContent.SetCurPositionByIndex(Math.Max(LandOf(TableDB.Singleton.LevelBtnTable[level]) - 2, 0));
        Scrolled = getLevelDeltaPos(level);
    }

    /// <summary>Travels to a level and opens it; no notice comes between.</summary>
    public void moveAndOpenLevel(int level)
    {
        (IsShowHintBoard, _isOnHisWay) = (false, true);
        Pointer.Lock(StartRoutine(Go()));

        IEnumerator Go()
        {
            float way = getLevelDeltaPos(level) - Scrolled;
            yield return travel(way, Math.Min(1, Math.Abs(way) / Global.screenSize.Y));
            yield return Wait.Seconds(0.5f);
            openLevel(level);
        }
    }

    private float Scrolled
    {
        get => -Road.Offset.Y;
        set => Road.Offset = Road.Offset with { Y = -Math.Clamp(value, 0, Road.Extent.Y - Global.screenSize.Y) };
    }

    private IWaited travel(float way, float seconds, Ease ease = Ease.OutQuad)
    {
        bool arrived = false;
        float from = Scrolled;
        Tween.Value(Node, 0, way, seconds, step => Scrolled = from + step, ease).Then(() => arrived = true);
        return Wait.Until(() => arrived);
    }

    internal static bool HasButton(int level) => TableDB.Singleton.LevelBtnTable.ContainsRow(level);

    internal static int LandOf(TableLevelBtn button) => StringUtils.StringToInt(button.m_MapID);
}
