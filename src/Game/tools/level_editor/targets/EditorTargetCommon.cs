/*
 * Edits the collecting goals of a level, one row for each entry of target_common. A Row ties a
 * piece id to its two input fields, and _items holds the rows in the order in which they are
 * saved. A count of 0 on an obstacle is replaced by the number on the board, either through
 * getAutoCollect or while saving. Battle goals are stored in the same list, so updateToJson has to
 * know when it may write there.
 */
using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>Goals of which each asks for a number of one thing, for an animal.</summary>
public sealed class EditorTargetCommon : EditorTargetBase
{
    private sealed record Row(int Piece, UIInputField Count, UIInputField Pet);

    private readonly List<Row> _items = [];

    public EditorTargetCommon(EditorMain main, EditorTargetManager manager) : base(main, manager, "收集", "Collect things", 120) =>
        addAddButton("添加当前选择元素", "Add the chosen piece", 0, btnAddElement);

    private void btnAddElement()
    {
        if (main.module<EditorPieceManager>().takePiece() is { } piece) addElementToScrollView(piece.id, piece.name, 0, 0);
    }

    private void addElementToScrollView(int id, string name, int count, int petid)
    {
        var ground = addRow();
        var node = ground.getTransform();
        addPicture(ground, name);
        Row row = new(id,
            addInput("数量：", "How many; of an obstacle, 0 counts those on the board", new(60, 30), new(60, 30), -70, 0, Middle, node),
            addInput("宠物ID：", "A number kept with the level: the game finds the guests itself",
                new(60, 30), new(36, 30), 40, 0, Middle, node));
        row.Count.takes(LevelNumber.Amount);
        row.Pet.takes(LevelNumber.Any);
        row.Count.setNumber(count);
        row.Pet.setNumber(petid);
        // The index is looked up at the click, because rows above may have been removed since. The
        // list is fetched then as well, as updateToJson puts a new one in its place.
        addArrows(ground, 80, 0, Middle, by => switchOrder(() => main.level.target_common, _items.IndexOf(row), by));
        addButton("删除", "Remove", 160, 0, Middle, () =>
        {
            scrollview.removeItem(ground);
            _items.Remove(row);
        }, node);
        _items.Add(row);
    }

    public override void removeAllItems()
    {
        base.removeAllItems();
        _items.Clear();
    }

    /// <summary>Shows the numbers that are counted on the board: from now on they are as good as typed.</summary>
    public void getAutoCollect()
    {
        foreach (var row in _items)
            if (row.Count.getNumber() == 0) row.Count.setNumber(countOf(row));
    }

    // Obstacles without a number are counted on the board.
    private int countOf(Row row)
    {
        // A typed 5 stays 5; a 0 on an obstacle with 12 on the board gives 12, and a 0 on a piece
        // outside the obstacle table stays 0.
        int count = row.Count.getNumber();
        return count == 0 && TableDB.Singleton.ObstacleTable.ContainsRow(row.Piece)
            ? main.module<EditorGridManager>().countObstacles(TableDB.Singleton.ObstacleTable[row.Piece].m_ObstacleName)
            : count;
    }

    public override void updateToJson()
    {
        // The list of another kind is kept until the kind changes; then these rows replace it,
        // even if there are none. The manager saves this module first, so a chosen battle still
        // writes its own list afterwards.
        if (!toggle.isChecked() && !manager.isKindChanged) return;
        main.level.target_common =
            _items.ConvertAll(row => new EditorModelPieceItem(row.Pet.getNumber(), row.Piece, countOf(row)));
        if (toggle.isChecked()) main.level.leveltype = "common";
    }

    /// <summary>Every level begins as one of this kind, until the editor of another recognises it.</summary>
    public override void refreshFromJson()
    {
        toggle.setChecked(true);
        removeAllItems();
        foreach (var item in main.level.target_common)
            addElementToScrollView(item.piece, Common.getPiecePrefabNameByID(item.piece), item.count, item.pet_id);
    }
}
