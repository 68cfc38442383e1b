/*
 * Builds the buttons for beginning, opening and saving a level, and the popups behind them. 新建 and
 * 读取 first pass askBefore, which goes on at once or asks about unsaved work. Their panels then
 * keep the value of work as decided and compare it at later steps, so that one answer holds until
 * the level is worked on again. Beginning ends in createLevel and opening in loadLevel; askWhich
 * lets the user choose between the level here and a file changed by another program.
 */
using RaradAved.MapEditor;

namespace ClientCore;

// The three buttons, and the panels that they open.
public sealed partial class EditorFileManager
{
    // What the caption above the board can show.
    private const int LongestName = 30;

    private static readonly Vector2 Edge = new(0, 0.9416f);

    /// <summary>Goes on at once, or after the question what becomes of what is not saved.</summary>
    public void askBefore(Action next)
    {
        if (!isUnsaved)
        {
            next();
            return;
        }
        string[] begun = main.begun;
        var asked = new EditorPopup(main, 400, 150);
        asked.text($"Level {main.levelname} has {(isChanged ? "changes that are not saved." : "something that is only begun.")}",
            begun.Length > 0 ? 45 : 30);
        if (begun.Length > 0) asked.text(begun[0], 15);
        // Offered for changes only: what is merely begun cannot be saved, which leaves 不保存 and 取消.
        // The action next is handed to saveLevel instead of being called here.
        if (isChanged)
            asked.button("保存", begun.Length > 0
                ? "Save the changes, then go on: what is only begun is lost"
                : "Save the changes, then go on", -140, -35, () => { saveLevel(next); });
        asked.button("不保存", "Go on without saving: all this is lost", -70, -35, next);
        asked.button("取消", "Stay with this level", 140, -35);
    }

    // The board can be worked on below a panel: asks again only about what was done since an earlier answer.
    private void askBefore(Action next, string decided)
    {
        // After 不保存 the panel opens with decided equal to work, and 新建 goes on without a second
        // question; one cell painted meanwhile makes them differ, and the question comes again.
        if (work == decided) next();
        else askBefore(next);
    }

    private void askWhich(Action? next)
    {
        var asked = new EditorPopup(main, 400, 190);
        asked.text($"Another program has changed {main.levelname}{Ending}, too.", 60);
        asked.text("保存 keeps the level as it is here, 读取 as it is there.", 30);
        // Goes on only if the file was written; after a failure the level here would otherwise be
        // left behind unsaved.
        asked.button("保存", "Write this level over the other one", -140, -55, () => { if (write(getText())) next?.Invoke(); });
        asked.button("读取", "Open the other one: the changes made here are lost", -70, -55, () =>
        {
            if (loadLevel(main.levelname)) next?.Invoke();
        });
        asked.button("取消", "Stay with this level, and write nothing yet", 140, -55);
    }

    private void createButtons()
    {
        addTitle("文件管理", "Files: begin, open or save a level", 90, 0, Edge);
        addButton("新建", "Begin a new level", 60, -40, Edge, () => askBefore(showNewPopup));
        addButton("读取", "Open a level", 60, -80, Edge, () => askBefore(showLoadPopup));
        addButton("保存", "Save this level", 60, -120, Edge, () => saveLevel());
    }

    private void showNewPopup()
    {
        string decided = work;
        var popup = new EditorPopup(main, 400, 300);
        var name = popup.input("关卡名", "Its name; the levels of the road are numbers", 60, 120, 0, 20);
        name.getInputFieldComponent().Limit = LongestName;
        name.getInputFieldComponent().Focused = true;
        popup.button("新建", "Begin the new level", -40, -100, () =>
        {
            // Held in a local, because begin may run only after the question has been answered.
            string wanted = name.getText();
            if (!canBegin(wanted)) return false;
            askBefore(() => begin(wanted), decided);
            return true;
        });
        popup.button("关闭", "Stay with this level", 40, -100);
    }

    private bool canBegin(string wanted)
    {
        // The name is checked before a path is made of it.
        if (!EditorFileUtils.isName(wanted)) main.hints.warn("A level needs a name that a file can have");
        else if (File.Exists(pathOf(wanted))) main.hints.warn($"There is a level {wanted} already");
        else return true;
        return false;
    }

    // The level before may have been saved under this very name meanwhile.
    private void begin(string wanted)
    {
        if (!canBegin(wanted)) return;
        createLevel(wanted);
        main.hints.tell($"{wanted} is new");
    }

    private void showLoadPopup() => showLoadPopup(main.levelname, "");

    /// <summary>
    /// A click on a name shows the level at once; "关闭" goes back to the one before, unless somebody has worked on the one that
    /// is shown.
    /// </summary>
    private void showLoadPopup(string previous, string selected)
    {
        string decided = work;
        var popup = new EditorPopup(main, 400, 300);
        List<UIPiece> levels = listLevels(popup, selected);
        foreach (var level in levels) level.addOnClickListener(() => askBefore(() => show(level.name), decided));
        var typed = popup.input("关卡:", "The level to open; empty keeps the one that is shown", 40, 100, -100, -120);
        typed.getInputFieldComponent().Focused = true;
        popup.button("读取", "Open the level that is shown, or the one that is typed", 0, -120, () =>
        {
            string name = typed.getText();
            if (name == "") return true;
            if (!EditorFileUtils.isName(name))
            {
                main.hints.warn("No level has such a name");
                return false;
            }
            // Nothing was done since the answer, so the result of loading is the result of the
            // press. Otherwise a question comes first, and the press counts as done whatever is
            // answered.
            if (work == decided) return loadLevel(name);
            askBefore(() => loadLevel(name));
            return true;
        });
        popup.button("关闭", "Back to the level before", 80, -120, () =>
        {
            // Nothing to go back to if no other level was shown; and if the shown one was worked
            // on, going back would throw that work away.
            if (selected == "" || selected == previous || work != decided) return;
            // The level before may never have been saved; without a file it is begun anew under
            // its name.
            if (File.Exists(pathOf(previous))) loadLevel(previous);
            else createLevel(previous);
        });

        void show(string name)
        {
            // A failed load leaves the selection where it was.
            if (loadLevel(name)) selected = name;
            // A question has taken the place of the list.
            if (main.popup != popup)
            {
                // previous is handed on unchanged: from level 12 by way of 15 to 17, 关闭 still
                // leads back to 12.
                showLoadPopup(previous, selected);
                return;
            }
            // The level just loaded is the new state to compare with; with the old one, the next
            // click would ask although nobody had worked on it.
            decided = work;
            foreach (var level in levels) level.setSelected(level.name == selected);
        }
    }

    private static List<UIPiece> listLevels(EditorPopup popup, string selected)
    {
        var list = new UIScrollView(new(300, 240), new(0, 20, 1), Middle, Middle, popup.node);
        list.setDirection(false, true);
        list.setCellSize(new(280, 40));
        List<UIPiece> levels = [];
        foreach (string name in EditorFileUtils.getDirecotryInfo(Folder, Ending, ""))
        {
            var level = new UIPiece(name, new(280, 40), Vector3.Zero, Vector2.Zero, Vector2.Zero, list.getGrid());
            level.setText(name);
            level.setHint($"Show level {name}");
            level.setSelected(name == selected);
            list.addItem(level);
            levels.Add(level);
        }
        int place = levels.FindIndex(level => level.name == selected);
        // Scrolls to the selected level: place 5 of 21 gives 1 - 5/20 = 0.75. A place above 0
        // means at least two levels, so the divisor is never 0, and -1 for no match is left out.
        if (place > 0) list.getScrollRect().Position = new(0, 1 - place / (levels.Count - 1f));
        return levels;
    }
}
