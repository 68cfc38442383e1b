using System.Text.Json;
using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>Plays the level that is being made, in the same program, and comes back.</summary>
public sealed class EditorRungame : EditorModuleBase
{
    private const int Editor = 4, TestLevel = -1;

    private static readonly Vector2 Corner = new(1, 0);

    // Wide enough for the buttons beside the game.
    private static readonly Vector2 Playing = new(960, Camera.Portrait.Y);

    /// <summary>Holds the buttons that stay while the level is played.</summary>
    public readonly Node editorGameCanvasParent = World.Find("Canvas/EditorGame")!;
    private readonly UIButton _btnEdit, _btnRestart;

    public EditorRungame(EditorMain main) : base(main)
    {
        addButton("运行", "Save and play", -60, 693, Corner, runGame);
        _btnEdit = addButton("编辑", "Back to the editor", -60, 160, Corner, backToEditor, editorGameCanvasParent);
        _btnRestart = addButton("重置", "Play again from the start", -60, 120, Corner, restartGame, editorGameCanvasParent);
        foreach (var button in (UIButton[])[_btnEdit, _btnRestart])
        {
            button.getTransform().Add<TrialButton>();
            button.setEnable(false);
        }
    }

    // A level whose name is no number is played as the test level.
    private int number => int.TryParse(main.levelname, out int level) && level > 0 ? level : TestLevel;

    public void runGame()
    {
        if (main.begun is not [var begun, ..])
        {
            save();
            return;
        }
        // The editor begins anew after the game.
        var asked = new EditorPopup(main, 400, 150);
        asked.text(begun, 30);
        asked.button("运行", "Save and play: what is only begun is lost", -140, -35, save);
        asked.button("取消", "Stay with this level", 140, -35);

        void save() => main.module<EditorFileManager>().saveLevel(play);
    }

    private void play()
    {
        string? fault = LevelRules.Check(main.level) is { } rule ? LevelWords.Say(main.level, rule) : ship();
        if (fault != null)
        {
            main.hints.warn($"{main.levelname} cannot be played yet. {fault}");
            return;
        }
        showMissing();
        EditorPieceConfig.lastLevel = main.levelname;
        // What leads to a map leads back here.
        Scene.Singleton.MapInstead = Editor;
        TutorialMain.TutorialFlag = false;
        main.canvasParent.Active = false;
        adjustUI();
        restartGame();
    }

    /// <summary>Beside the game stands what keeps the level from being finished.</summary>
    private void showMissing()
    {
        string[] missing =
            [.. main.begun, .. LevelRules.Missing(main.level).Concat(main.module<EditorFileManager>().misnumbered)
                .Select(fault => LevelWords.Say(main.level, fault))];
        editorGameCanvasParent.Find("sides/missing")!.Get<Label>()!.Text = string.Join("\n\n", missing.Distinct());
    }

    public void restartGame()
    {
        WMessageBox.Singleton?.Drop();
        // The hearts of a test are never used up.
        GameRecord.User.Clear();
        Scene.Singleton.EnterLevel(number);
    }

    /// <summary>Whatever the level still asks, as when nothing moves on its board, goes with it.</summary>
    public void backToEditor()
    {
        WMessageBox.Singleton?.Drop();
        Scene.Singleton.EnterScene(Editor, -1);
    }

    /// <summary>The game stands in the middle as on a phone, the buttons beside it.</summary>
    private void adjustUI()
    {
        _btnEdit.setEnable(true);
        _btnRestart.setEnable(true);
        editorGameCanvasParent.Find("sides")!.Active = true;
        editorGameCanvasParent.Scale = new(Playing.Y / ToolScreen.Editing.Y);
        main.screen.Room = Playing;
        // The line below the editor has gone with it.
        main.screen.HintChanged = hint => editorGameCanvasParent.Find("sides/hint")!.Get<Label>()!.Text = hint;
    }

    /// <summary>Gives the level, and the maps that follow it, to the game as newer copies of what it came with.</summary>
    /// <returns>Why it could not, or nothing.</returns>
    private string? ship()
    {
        foreach (var (map, level) in follow())
        {
            string name = map == TestLevel ? "level_temp" : map.ToString();
            string file = PathUtils.GetArchivePathFromProjectPath($"Assets/StreamingAssets/Levels/{name}.txt");
            string text = JsonSerializer.Serialize(level, LevelJson.Default.EditorModelLevel);
            if (EditorFileUtils.WriteFile(file, text) is { } fault) return fault;
            LevelManager.Singleton.UpdateLevel(map);
        }
        return null;
    }

    /// <summary>The level, and all maps to which it may lead, by their numbers.</summary>
    private Dictionary<int, EditorModelLevel> follow()
    {
        Dictionary<int, EditorModelLevel> maps = new() { [number] = main.level };
        Queue<EditorModelLevel> open = new([main.level]);
        while (open.TryDequeue(out var map))
            foreach (int next in LevelRules.NextMaps(map))
                if (!maps.ContainsKey(next) && EditorFileManager.peek(next.ToString()) is { } level)
                {
                    maps.Add(next, level);
                    open.Enqueue(level);
                }
        return maps;
    }
}
