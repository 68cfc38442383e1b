using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>What falls into the board, and how often.</summary>
public sealed class EditorPieceControl : EditorModuleBase
{
    private const int Colours = 6;

    private static readonly string[] list =
        ["red", "yellow", "orange", "blue", "green", "purple", "chess", "wifi_1", "wifi_2", "wifi_3"];
    public static readonly int[] list_id = [5, 6, 3, 1, 2, 4, 111, 171, 172, 173];

    private readonly UIInputField[] inputs;
    private readonly UIToggle[] toggles;

    public EditorPieceControl(EditorMain main) : base(main)
    {
        addTitle("棋子机率方差", "What falls into the board, and how often", 10, -60, Middle);
        for (int i = 0; i < list.Length; i++)
            new UIImage(Color.White, new(40), new(100 + 50 * i, -20, 0), Middle, Middle, main.canvasParent).setSprite(list[i]);
        inputs =
            [.. list.Select((_, i) => addInput("", "How often it falls, against the others", Vector2.Zero, new(40, 30),
                100 + 50 * i, -58, Middle, main.canvasParent))];
        foreach (var input in inputs) input.takes(LevelNumber.Share);
        toggles =
            [.. list.Select((_, i) =>
                new UIToggle("", 16, new(30), new(100 + 50 * i, -90, 0), Middle, Middle, main.canvasParent))];
        foreach (var toggle in toggles) toggle.setHint("Takes part in this level");
        resetSetting();
    }

    public override void updateToJson()
    {
        // What has no column here goes on as the file says.
        var others = main.level.piece_setting.Where(item => !list_id.Contains(item.piece)).ToArray();
        var shown = Enumerable.Range(0, list.Length).Where(i => toggles[i].isChecked())
            .Select(i => new EditorModelPieceItem(0, list_id[i], inputs[i].getNumber()));
        main.level.piece_setting = [.. shown, .. others];
    }

    public override void refreshFromJson()
    {
        foreach (var toggle in toggles) toggle.setChecked(false);
        foreach (var item in main.level.piece_setting)
        {
            int column = Array.IndexOf(list_id, item.piece);
            if (column < 0) continue;
            inputs[column].setNumber(item.count);
            toggles[column].setChecked(true);
        }
    }

    /// <summary>All colours, equally often.</summary>
    public void resetSetting()
    {
        for (int i = 0; i < list.Length; i++)
        {
            toggles[i].setChecked(i < Colours);
            inputs[i].setNumber(1);
        }
    }
}
