/*
 * Edits the boss goal of a level: who the boss is, its HP and what each piece takes from it, one
 * row per piece. The dictionary from piece id to input field is what gets saved, while the scroll
 * view only shows it, so the two have to change together. refreshFromJson rebuilds both from
 * target_boss, and updateToJson builds a new target_boss from the fields. The chest toggle changes
 * only the level type, since both kinds share one record.
 */
using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>A boss, or a chest, and what each piece takes from it.</summary>
public sealed class EditorTargetBoss : EditorTargetBase
{
    private readonly Dictionary<int, UIInputField> _items = [];
    private readonly UIInputField _bossName, _bossHP;
    private readonly UIToggle _toggleBox;

    public EditorTargetBoss(EditorMain main, EditorTargetManager manager) : base(main, manager, "BOSS", "Beat a boss", 200)
    {
        var node = panel.getTransform();
        addAddButton("添加元素", "Add the chosen piece", -164, btnAddElement, 60);
        _bossName = addInput("BOSS:", "The boss: an animal, by its number in Pet.tab", new(44, 24), new(50, 30), -56, -220,
            TopMiddle, node);
        _bossHP = addInput("HP:", "How much has to be taken from it", new(50, 24), new(60, 30), 160, -220, TopMiddle, node);
        _bossName.takes(LevelNumber.Any);
        _bossHP.takes(LevelNumber.Strength);
        _bossHP.setNumber(0);
        _toggleBox = new("宝箱", 16, new(30), new(0, -220, 0), TopMiddle, TopMiddle, node);
        _toggleBox.setHint("A chest instead of a boss");
    }

    private void btnAddElement()
    {
        // Without a chosen piece nothing happens. A duplicate is caught here for the sake of the
        // warning, as addElementToScrollView drops it silently.
        if (main.module<EditorPieceManager>().takePiece() is not { } piece) return;
        if (_items.ContainsKey(piece.id)) main.hints.warn("That piece is in the list already");
        else addElementToScrollView(piece.id, piece.name, 0);
    }

    // A piece takes part once.
    private void addElementToScrollView(int id, string name, int count)
    {
        // When a level lists a piece twice, the first entry wins: piece 5 with 10 and again with
        // 20 leaves one row with 10.
        if (_items.ContainsKey(id)) return;
        var row = addRow();
        addPicture(row, name);
        _items[id] = addInput("伤害：", "What one of it takes from the boss", new(60, 30), new(80, 30), -40, 0, Middle,
            row.getTransform());
        _items[id].takes(LevelNumber.Amount);
        _items[id].setNumber(count);
        addButton("删除", "Remove", 100, 0, Middle, () =>
        {
            scrollview.removeItem(row);
            // Forgetting the id keeps the piece out of the next save and lets it be added again.
            _items.Remove(id);
        }, row.getTransform());
    }

    public override void removeAllItems()
    {
        base.removeAllItems();
        _items.Clear();
        _bossName.setText("");
    }

    public override void updateToJson()
    {
        // Null while another kind is chosen, which refreshFromJson reads as an empty boss. The
        // level type is left alone then, because the chosen kind writes its own.
        main.level.target_boss = !toggle.isChecked() ? null : new()
        {
            boss = _bossName.getText(),
            hp = _bossHP.getNumber(),
            target = [.. _items.Select(item => new EditorModelPieceItem(0, item.Key, item.Value.getNumber()))],
        };
        if (toggle.isChecked()) main.level.leveltype = _toggleBox.isChecked() ? "chest" : "boss";
    }

    public override void refreshFromJson()
    {
        removeAllItems();
        var boss = main.level.target_boss ?? new();
        // One that is only begun is a boss, too.
        if (boss is { boss: "", target.Count: 0 } && main.level.leveltype is not ("boss" or "chest")) return;
        toggle.setChecked(true);
        _bossName.setText(boss.boss);
        foreach (var item in boss.target)
            addElementToScrollView(item.piece, Common.getPiecePrefabNameByID(item.piece), item.count);
        _bossHP.setNumber(boss.hp);
        _toggleBox.setChecked(main.level.leveltype == "chest");
    }
}
