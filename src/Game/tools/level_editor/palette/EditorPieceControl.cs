/*
 * Keeps the level's piece_setting and a strip of columns on the canvas in step. Each column has a
 * picture, a field for its share and a toggle, and one index leads to the same column in List,
 * list_id, _inputs and _toggles. refreshFromJson fills the columns from the level, updateToJson
 * writes the ticked ones back, and resetSetting gives a new level its start.
 */
using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>What falls into the board, and how often.</summary>
public sealed class EditorPieceControl : EditorModuleBase
{
    /// <summary>
    /// Counts the leading columns that resetSetting ticks, so the plain colours have to stay first
    /// in List.
    /// </summary>
    private const int Colours = 6;

    private static readonly string[] List =
        ["red", "yellow", "orange", "blue", "green", "purple", "chess", "wifi_1", "wifi_2", "wifi_3"];
    /// <summary>
    /// Runs parallel to List: "red" at index 0 is stored as 5, "chess" at index 6 as 111.
    /// </summary>
    public static readonly int[] list_id = [5, 6, 3, 1, 2, 4, 111, 171, 172, 173];

    private readonly UIInputField[] _inputs;
    private readonly UIToggle[] _toggles;

    public EditorPieceControl(EditorMain main) : base(main)
    {
        addTitle("棋子机率方差", "What falls into the board, and how often", 10, -60, Middle);
        for (int i = 0; i < List.Length; i++)
            new UIImage(Color.White, new(40), new(100 + 50 * i, -20, 0), Middle, Middle, main.canvasParent).setSprite(List[i]);
        _inputs =
            [.. List.Select((_, i) => addInput("", "How often it falls, against the others", Vector2.Zero, new(40, 30),
                100 + 50 * i, -58, Middle, main.canvasParent))];
        foreach (var input in _inputs) input.takes(LevelNumber.Share);
        _toggles =
            [.. List.Select((_, i) =>
                new UIToggle("", 16, new(30), new(100 + 50 * i, -90, 0), Middle, Middle, main.canvasParent))];
        foreach (var toggle in _toggles) toggle.setHint("Takes part in this level");
        resetSetting();
    }

    public override void updateToJson()
    {
        // What has no column here goes on as the file says.
        var others = main.level.piece_setting.Where(item => !list_id.Contains(item.piece)).ToArray();
        var shown = Enumerable.Range(0, List.Length).Where(i => _toggles[i].isChecked())
            .Select(i => new EditorModelPieceItem(0, list_id[i], _inputs[i].getNumber()));
        // Columns come first, so an item without one may move back in the list. That alone is no
        // change to save, as _cleanText comes from getText, which has been through here too.
        main.level.piece_setting = [.. shown, .. others];
    }

    public override void refreshFromJson()
    {
        // The loop below only ticks, so a column that the level doesn't list would otherwise stay
        // on from the level before.
        foreach (var toggle in _toggles) toggle.setChecked(false);
        foreach (var item in main.level.piece_setting)
        {
            // Gives -1 for a piece without a column, which updateToJson carries over. If a piece
            // is listed twice, the later count stays.
            int column = Array.IndexOf(list_id, item.piece);
            if (column < 0) continue;
            _inputs[column].setNumber(item.count);
            _toggles[column].setChecked(true);
        }
    }

    /// <summary>All colours, equally often.</summary>
    public void resetSetting()
    {
        for (int i = 0; i < List.Length; i++)
        {
            _toggles[i].setChecked(i < Colours);
            _inputs[i].setNumber(1);
        }
    }
}
