namespace ClientCore;

/// <summary>A kind of goal with rows of three texts, whose meaning its mode knows.</summary>
public abstract class EditorTargetParams : EditorTargetFields
{
    protected EditorTargetParams(EditorMain main, EditorTargetManager manager, string name, string hint, float x)
        : base(main, manager, name, hint, x) =>
        addAddButton("添加一个参数", "Add a row", 140, () => addRow(new()));

    /// <summary>What the mode takes each of the three for.</summary>
    protected abstract string[] hints { get; }

    protected List<EditorWeeklyParams> rows =>
        items.ConvertAll(row =>
            new EditorWeeklyParams { param1 = row[0].getText(), param2 = row[1].getText(), param3 = row[2].getText() });

    protected void addRow(EditorWeeklyParams texts)
    {
        var ground = addRow();
        var inputs = new[] { texts.param1, texts.param2, texts.param3 }.Select((text, i) =>
        {
            var input = addInput($"参{i + 1}", hints[i], new(32, 30), new(100, 30), -110 + 140 * i, -20, TopMiddle,
                ground.getTransform());
            input.setText(text);
            return input;
        }).ToArray();
        addRow(ground, inputs);
    }
}
