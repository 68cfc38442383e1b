using RaradAved.MapEditor;

namespace ClientCore;

/// <summary>One map of the weekly match, and which comes after it.</summary>
public sealed class EditorTargetWeekly : EditorTargetParams
{
    private readonly UIInputField input_next, input_target;

    public EditorTargetWeekly(EditorMain main, EditorTargetManager manager)
        : base(main, manager, "周赛", "A map of the weekly match", 290)
    {
        input_next = addInput("下一张", "Next map; -1 ends the chain, 0 is no weekly level", new(60, 30), new(120, 30), -120, -100,
            Middle, panel.getTransform());
        input_next.takes(LevelNumber.Any);
        input_target = addInput("类型", "0 rockets, 1 Christmas, 2 New Year", new(40, 30), new(80, 30), 20, -100, Middle,
            panel.getTransform());
        input_target.takes(LevelNumber.Week);
    }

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
        if (on && input_next.getNumber() == 0) input_next.setNumber(-1);
    }

    public override void updateToJson()
    {
        main.level.weekly_next = toggle.isChecked() ? input_next.getNumber() : 0;
        if (!toggle.isChecked()) return;
        main.level.weekly_type = input_target.getNumber();
        main.level.weekly_params = rows;
        main.level.leveltype = "weekly";
    }

    public override void refreshFromJson()
    {
        if (main.level is { weekly_next: not 0 } or { leveltype: "weekly" }) toggle.setChecked(true);
        input_next.setNumber(main.level.weekly_next);
        input_target.setNumber(main.level.weekly_type);
        removeAllItems();
        foreach (var row in main.level.weekly_params) addRow(row);
    }
}
