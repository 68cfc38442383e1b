/*
 * Edits the falling things in target_collect, one row of six numbers per thing. The Fields table
 * gives the labels, positions and defaults of a row, and its order is also the one in which
 * updateToJson reads the inputs and refreshFromJson passes the values, so all of them have to
 * change together. The base class keeps the inputs in items and adds the remove button.
 */
namespace ClientCore;

/// <summary>Things that fall into the board and have to come down: when each of them enters.</summary>
public sealed class EditorTargetFallen : EditorTargetFields
{
    // In the order of the record's fields; the kind stands first on the screen.
    private static readonly (string Name, string Hint, float Width, float X, int Default)[] Fields =
    [
        ("上", "1: once the one before has come down; 0: it need not wait for that", 30, -111, 1),
        ("分", "From this score on; -1 any", 60, -44, -1),
        ("步", "After so many steps; -1 any", 40, 28, -1),
        ("随", "Leave it at -1: nothing comes by chance", 40, 90, -1),
        ("组", "1 one condition is enough, 2 all are needed", 30, 147, 1),
        ("类", "A number kept with the level", 30, -163, 0),
    ];

    public EditorTargetFallen(EditorMain main, EditorTargetManager manager)
        : base(main, manager, "收集下落", "Bring things down", 450) =>
        addAddButton("添加一个收集物", "Add a thing that falls", 0, () => addRow([.. Fields.Select(field => field.Default)]));

    /// <summary>
    /// Needs one value per entry of Fields, in the same order; a new row gets 1, -1, -1, -1, 1, 0.
    /// </summary>
    private void addRow(int[] values)
    {
        var ground = addRow();
        var inputs = Fields.Select((field, i) =>
        {
            var input = addInput(field.Name, field.Hint, new(18, 30), new(field.Width, 30), field.X, -20, TopMiddle,
                ground.getTransform());
            input.takes(LevelNumber.Any);
            input.setNumber(values[i]);
            return input;
        }).ToArray();
        addArrows(ground, 190, -20, TopMiddle, by => switchOrder(() => main.level.target_collect, items.IndexOf(inputs), by));
        addRow(ground, inputs);
    }

    public override void updateToJson()
    {
        // Written whichever kind is chosen; only the level type depends on the toggle.
        main.level.target_collect = items.ConvertAll(row => new EditorModelCollectItem
        {
            needPrevious = row[0].getNumber(),
            needScore = row[1].getNumber(),
            needStep = row[2].getNumber(),
            isRandom = row[3].getNumber(),
            combineMode = row[4].getNumber(),
            type = row[5].getNumber(),
        });
        if (toggle.isChecked()) main.level.leveltype = "collect";
    }

    public override void refreshFromJson()
    {
        // Clearing comes before the test, or the rows of the level before would be saved into this
        // one.
        removeAllItems();
        if (main.level.leveltype != "collect" && main.level.target_collect.Count == 0) return;
        // Rows alone are enough to get here. The manager loads this module last, so it takes the
        // toggle from a kind recognised earlier.
        toggle.setChecked(true);
        foreach (var item in main.level.target_collect)
            addRow([item.needPrevious, item.needScore, item.needStep, item.isRandom, item.combineMode, item.type]);
    }
}
