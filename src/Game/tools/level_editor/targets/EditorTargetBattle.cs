using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>
/// A duel: who takes the last painted cell of the other. The cells that are painted from the start are counted on the board.
/// </summary>
public sealed class EditorTargetBattle : EditorTargetParams
{
    private readonly UIInputField _bossName;

    public EditorTargetBattle(EditorMain main, EditorTargetManager manager)
        : base(main, manager, "对战", "Paint against a rival", 370)
    {
        _bossName = addInput("BOSS:", "The rival: an animal, by its number in Pet.tab", new(52, 24),
            new(120, 30), -80, -220, TopMiddle, panel.getTransform());
        _bossName.takes(LevelNumber.Any);
    }

    protected override string[] hints { get; } =
    [
        "The row is about moves that are worth more than this...",
        "...and up to this much",
        "How often the rival takes such a move, in percent",
    ];

    // The rows stay for the next time that the kind is chosen.
    protected override void show(bool on) => panel.setEnable(on);

    public void autoCollectStream()
    {
        var obstacles = TableDB.Singleton.ObstacleTable;
        main.level.target_common = [.. new[] { PieceIds.Stream, PieceIds.RivalStream }.Select(id =>
            new EditorModelPieceItem(_bossName.getNumber(), id,
                main.module<EditorGridManager>().countObstacles(obstacles[id].m_ObstacleName)))];
    }

    public override void updateToJson()
    {
        if (!toggle.isChecked()) return;
        autoCollectStream();
        main.level.leveltype = "battle";
        main.level.aibattle_params = rows;
    }

    public override void refreshFromJson()
    {
        if (main.level.leveltype != "battle") return;
        toggle.setChecked(true);
        _bossName.setNumber(main.level.target_common.FirstOrDefault()?.pet_id ?? 0);
        removeAllItems();
        foreach (var row in main.level.aibattle_params) addRow(row);
    }
}
