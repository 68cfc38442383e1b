/*
 * Edits a map of the weekly match: the number of the next map, the type of the match and rows of
 * three texts. weekly_next doubles as the mark of a weekly level, so updateToJson writes 0 for
 * levels of another kind, and show replaces a 0 when this kind is chosen. The rows and their add
 * button come from the base classes.
 */
using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>One map of the weekly match, and which comes after it.</summary>
public sealed class EditorTargetWeekly : EditorTargetParams
{
    private readonly UIInputField _inputNext, _inputTarget;

    public EditorTargetWeekly(EditorMain main, EditorTargetManager manager)
        : base(main, manager, "周赛", "A map of the weekly match", 290)
    {
        _inputNext = addInput("下一张", "Next map; -1 ends the chain, 0 is no weekly level", new(60, 30), new(120, 30), -120, -100,
            Middle, panel.getTransform());
        _inputNext.takes(LevelNumber.Any);
        _inputTarget = addInput("类型", "0 rockets, 1 Christmas, 2 New Year", new(30, 30), new(80, 30), 20, -100, Middle,
            panel.getTransform());
        _inputTarget.takes(LevelNumber.Week);
    }

    /// <summary>
    /// One hint for each of param1 to param3, in that order: the base class picks them by index.
    /// </summary>
    protected override string[] hints { get; } =
    [
        "New Year, first row: how many hits chase the beast away",
        "A text kept with the level",
        "A text kept with the level",
    ];

    // 0 would be no map of the match.
    protected override void show(bool on)
    {
        base.show(on);
        if (on && _inputNext.getNumber() == 0) _inputNext.setNumber(-1);
    }

    public override void updateToJson()
    {
        main.level.weekly_next = toggle.isChecked() ? _inputNext.getNumber() : 0;
        // A mistyped number would hold up every save, and its field is out of sight.
        if (!toggle.isChecked() && manager.isKindChanged) main.level.weekly_type = 0;
        if (!toggle.isChecked()) return;
        main.level.weekly_type = _inputTarget.getNumber();
        main.level.weekly_params = rows;
        main.level.leveltype = "weekly";
    }

    public override void refreshFromJson()
    {
        // Either sign is enough, so the -1 at the end of a chain counts too. The fields are filled
        // in even without a sign, which clears out the level before.
        if (main.level is { weekly_next: not 0 } or { leveltype: "weekly" }) toggle.setChecked(true);
        _inputNext.setNumber(main.level.weekly_next);
        _inputTarget.setNumber(main.level.weekly_type);
        removeAllItems();
        foreach (var row in main.level.weekly_params) addRow(row);
    }
}
