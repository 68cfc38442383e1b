using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>What a level asks for: scores, steps, and the editor of its kind of goal.</summary>
public sealed class EditorTargetManager : EditorModuleBase
{
    private const string Star = "Score for this star; 0 gives it to everyone, and ./levels finds a better one";

    private static readonly (string Name, string Hint)[] Numbers =
    [
        ("1星", Star), ("2星", Star), ("3星", Star),
        ("4星", "A number kept with the level: players see three stars"),
        ("步数", "Steps the player has; 0 gives 99"), ("权重", "A number kept with the level"),
    ];

    private const int Stars = 4, Steps = 4, Weight = 5;

    private readonly UIInputField[] _inputs;
    private readonly RaradAved.MapEditor.UIBase _toggleGroup = new();
    private Toggle? _loaded;

    /// <summary>The editors of the kinds; the last one that recognises a level has it.</summary>
    public readonly EditorModuleManager moduleManager = new();

    public EditorTargetManager(EditorMain main) : base(main)
    {
        addTitle("过关判定", "What the player has to do, and how well", 10, -43, TopMiddle);
        _inputs =
            [.. Numbers.Select((number, i) =>
                addInput(number.Name, number.Hint, new(60, 24), new(80, 30), 40, -90 - 40 * i, TopMiddle, main.canvasParent))];
        foreach (var input in _inputs[..Stars]) input.takes(LevelNumber.Score);
        _inputs[Steps].takes(LevelNumber.Steps);
        _inputs[Weight].takes(LevelNumber.Any);
        initToggleGroup();
        moduleManager.AddModule(new EditorTargetCommon(main, this));
        moduleManager.AddModule(new EditorTargetBoss(main, this));
        moduleManager.AddModule(new EditorTargetWeekly(main, this));
        moduleManager.AddModule(new EditorTargetBattle(main, this));
        moduleManager.AddModule(new EditorTargetFallen(main, this));
    }

    /// <summary>The level has been of another kind since it was opened: what that one has written may go.</summary>
    public bool isKindChanged { get; private set; }

    private ToggleGroup group => _toggleGroup.getTransform().Get<ToggleGroup>()!;

    /// <summary>One kind at a time: the toggle joins the others.</summary>
    public void registerToggle(UIToggle toggle)
    {
        toggle.setParent(_toggleGroup.getTransform());
        toggle.setToggleGroup(group);
    }

    public void updateInputs()
    {
        for (int i = 0; i < Stars; i++) _inputs[i].setNumber(main.level.star.ElementAtOrDefault(i));
        _inputs[Steps].setNumber(main.level.step);
        _inputs[Weight].setNumber(main.level.weight);
    }

    public override void updateToJson()
    {
        // Three scores are enough for the game: a fourth one is only written when there is one.
        main.level.star =
            [.. _inputs[..Stars].Select(input => input.getNumber())
                .Where((score, i) => score != 0 || i < Math.Max(Stars - 1, main.level.star.Count))];
        main.level.step = _inputs[Steps].getNumber();
        main.level.weight = _inputs[Weight].getNumber();
        isKindChanged |= group.Chosen != _loaded;
        foreach (var module in moduleManager.modules) module.updateToJson();
    }

    public override void refreshFromJson()
    {
        updateInputs();
        foreach (var module in moduleManager.modules) module.refreshFromJson();
        (_loaded, isKindChanged) = (group.Chosen, false);
    }

    // It fills the canvas, so that the toggles below it stand as if they stood there.
    private void initToggleGroup()
    {
        _toggleGroup.initUI("MapEditor", "UIToggleGroup");
        _toggleGroup.setParent(main.canvasParent);
        _toggleGroup.setAnchorMin(Vector2.Zero);
        _toggleGroup.setAnchorMax(Vector2.One);
    }
}
