using System.Text.Json;

namespace ClientCore;

/// <summary>Makes, reads and writes levels; asks before changes get lost.</summary>
public sealed partial class EditorFileManager : EditorModuleBase
{
    public const string Ending = ".json";

    private static string? _folder;

    static EditorFileManager() => Singletons.OnReset(() => _folder = null);

    // The text of the level's file, and that of the level when nothing has been changed yet.
    private string _fileText = "", _cleanText = "";

    public EditorFileManager(EditorMain main) : base(main) => createButtons();

    /// <summary>Where the levels are kept for people.</summary>
    public static string Folder
    {
        get => _folder ?? Path.GetFullPath(Path.Combine(Files.Shipped, "..", "..", "content", "levels"));
        set => _folder = value;
    }

    public static string pathOf(string levelname) => Path.Combine(Folder, levelname + Ending);

    /// <summary>Whether saving would change the file.</summary>
    public bool isChanged => getText() != _cleanText;

    /// <summary>Whether something would be lost with the level: changes, or what has only been begun.</summary>
    public bool isUnsaved => isChanged || main.begun.Length > 0;

    // All that somebody has done, as it stands now.
    private string work => getText() + string.Concat(main.begun);

    /// <summary>Begins a level: ground everywhere, fruit comes in along the top.</summary>
    public void createLevel(string levelname)
    {
        main.level = getBlankJson();
        main.levelname = levelname;
        main.module<EditorSectionManager>().goHome();
        var clear = main.module<EditorOneKeyManager>();
        clear.clearAll();
        clear.clearEntry();
        main.module<EditorTargetManager>().refreshFromJson();
        main.module<EditorLinkableManager>().updateLevelname();
        main.module<EditorPieceControl>().resetSetting();
        _fileText = "";
        _cleanText = getText();
    }

    /// <summary>Opens a level; a file with a fault is told and changes nothing.</summary>
    public bool loadLevel(string levelname)
    {
        if (read(levelname) is not { } level) return false;
        main.level = level;
        main.levelname = levelname;
        main.module<EditorSectionManager>().goHome();
        main.module<EditorOneKeyManager>().clearAll();
        refreshFromJsonToModules();
        main.module<EditorLayerManager>().selectLayer(EditorLayer.Middle);
        _cleanText = getText();
        return true;
    }

    /// <summary>
    /// Writes the level to its file, then goes on. What nobody has changed here is not written: if its file has changed
    /// meanwhile, that is what holds. If both have changed, somebody has to choose.
    /// </summary>
    /// <returns>False when it is not saved, or not yet.</returns>
    public bool saveLevel(Action? next = null)
    {
        string text = getText();
        bool isSame = text == _cleanText && _fileText != "";
        if (OutsideChange.In(pathOf(main.levelname), _fileText))
        {
            if (!isSame || main.begun.Length > 0)
            {
                askWhich(next);
                return false;
            }
            if (!loadLevel(main.levelname)) return false;
            main.hints.tell($"{main.levelname} had changed outside: this is how it is now");
        }
        else if (!write(isSame ? _fileText : text)) return false;
        next?.Invoke();
        return true;
    }

    /// <summary>What keeps the level from players under its name.</summary>
    public IEnumerable<LevelFault> misnumbered =>
        LevelRules.Misnumbered(main.level, int.TryParse(main.levelname, out int number) ? number : 0,
            next => File.Exists(pathOf($"{next}")));

    private bool write(string text)
    {
        string file = pathOf(main.levelname);
        string? fault = LevelRules.Numbers(main.level).FirstOrDefault() is { } number ? LevelWords.Say(main.level, number)
            : text == _fileText && File.Exists(file) ? null
            : EditorFileUtils.WriteFile(file, text);
        if (fault != null)
        {
            main.hints.warn($"{main.levelname} is not saved. {fault}");
            return false;
        }
        _fileText = text;
        main.module<EditorTargetManager>().moduleManager.GetModule<EditorTargetCommon>()!.getAutoCollect();
        _cleanText = getText();
        if (main.begun is [var begun, ..]) main.hints.warn($"Saved {main.levelname}. {begun}");
        else if (LevelRules.Unfinished(main.level).Concat(misnumbered).FirstOrDefault() is { } missing)
            main.hints.warn($"Saved {main.levelname}. {LevelWords.Say(main.level, missing)}");
        else main.hints.tell($"Saved {main.levelname}");
        return true;
    }

    /// <summary>The level as the modules hold it now, in the form of its file.</summary>
    public string getText()
    {
        updateJsonFromModules();
        return LevelText.Write(main.level, _fileText);
    }

    public void updateJsonFromModules() => main.moduleManager.modules.ForEach(module => module.updateToJson());

    public void refreshFromJsonToModules() => main.moduleManager.modules.ForEach(module => module.refreshFromJson());

    public static EditorModelLevel getBlankJson() => new()
    {
        column = EditorModelLevel.Size,
        row = EditorModelLevel.Size,
        star = [0, 0, 0, 0],
        grid = new('1', EditorModelLevel.Size * EditorModelLevel.Size),
        piece = [.. Enumerable.Range(0, 3).Select(_ => new EditorModelPieceLayer
        {
            row = LevelText.EmptyRows(),
        })],
    };

    /// <summary>A level as its file says; none where it cannot be read.</summary>
    public static EditorModelLevel? peek(string levelname)
    {
        try { return EditorFileUtils.ReadFile(pathOf(levelname)) is { Length: > 0 } text ? LevelText.Read(text) : null; }
        catch (JsonException) { return null; }
    }

    private EditorModelLevel? read(string levelname)
    {
        string text = EditorFileUtils.ReadFile(pathOf(levelname));
        string? fault;
        try
        {
            var level = LevelText.Read(text);
            fault = LevelShape.Fault(level);
            if (fault == null)
            {
                _fileText = text;
                return level;
            }
        }
        catch (JsonException error) { fault = text == "" ? "the file is missing or empty" : sayWhere(error); }
        main.hints.warn($"{levelname}{Ending}: {fault}. Nothing was changed.");
        return null;
    }

    private static string sayWhere(JsonException error)
    {
        string key = error.Path?.TrimStart('$', '.') ?? "";
        return $"{(key == "" ? "what stands" : $"\"{key}\"")} in line {error.LineNumber + 1} cannot be read";
    }
}
