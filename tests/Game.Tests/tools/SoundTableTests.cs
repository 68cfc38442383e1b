/*
 * Drives the sound editor against table files on disk and compares the text of those files before
 * and after. A test usually takes a snapshot of the tables, changes rows through Store or the
 * fields of a panel, calls Screen.save and then checks Message, Question and the files. When a
 * file is written matters: before Open or LoadTables it is what the editor starts from, afterwards
 * it stands for somebody else's work that the next save meets. Message tells how a save ended,
 * Question what it wants to know before it goes on.
 */
using AudioEditor;

namespace GameTests;

public class SoundTableTests : SoundEditorStage
{
    [Fact]
    public void Whoever_looks_at_every_row_and_saves_has_changed_nothing()
    {
        // Its sounds still name the pause as it was before somebody wrote another one, with a program that ends lines otherwise.
        Write("content/tables/AudioGlobal.tab", ReadTable("Global").Replace("\t60", "\t70\r"));
        // The file was changed behind the editor, so the project is opened again to start from the
        // new text.
        Open(Project);
        string[] before = [.. Kinds.Select(ReadTable)];
        string groups = Read("content/tables/event.txt");
        // Zip pairs these with the rows below by position, so both lists need the same order; it
        // stops at the shorter one, and a panel without its rows would be skipped silently.
        IEditorPanel[] panels = [Screen.m_EditorEvent, Screen.m_EditorAction, Screen.m_EditorDefine, Screen.m_EditorBus,
            Screen.m_EditorGlobal, Screen.m_EditorAudio];
        int[][] rows = [[.. Store.AudioEvent.List], [.. Store.AudioAction.List], [.. Store.AudioDefine.List],
            [.. Store.AudioBus.List], [.. Store.AudioGlobal.List], [.. Store.AudioFile.List]];
        foreach (var (panel, ids) in panels.Zip(rows))
        {
            Screen.show(panel.Node.Name);
            // Selecting a row fills the fields of its panel, and the save must not take what they
            // show for a change.
            foreach (int id in ids) panel.setCellClick(id);
        }
        Screen.save();
        Assert.Equal(Saved, Message);
        Assert.Equal(before, Kinds.Select(ReadTable));
        Assert.Equal(groups, Read("content/tables/event.txt"));
    }

    [Fact]
    public void A_change_touches_its_cells_alone()
    {
        // With the events gone nothing refers to a bus, so the bus table can be replaced and row 3
        // removed without a fault about a missing reference.
        Write("content/tables/AudioDefine.tab", "");
        Write("content/tables/AudioAction.tab", "");
        Write("content/tables/AudioEvent.tab", "");
        Write("content/tables/AudioBus.tab",
            "number\tvolumes\tname\r\nINT\tSTRING_FLOAT\tSTRING\r\n# all\r\n1\t1.0|0.50\tloud\r\n3\t1|1\tgone\r\n# the last\r\n7\t.5\tsoft\r\n");
        Store.LoadTables();
        // A tab would begin a new cell and a line break a new row, so each is written as a space:
        // "loud and clear".
        Store.AudioBus.Dict[1].m_busDepict = "loud\tand\nclear";
        // Only a changed cell is written anew: row 1 keeps its "0.50", while ".5" here becomes
        // "0.3333333|1E-05".
        Store.AudioBus.Dict[7].m_busTable = [0.3333333f, 0.00001f];
        Store.AudioBus.Remove(3);
        // Row 5 takes its place by number, after 1 and before the remark that belongs to 7; its
        // empty list of volumes becomes an empty cell.
        Store.AudioBus.Add(5, new() { m_busTable = [], m_busDepict = "new" });
        // Null means that the tables were written; a text would be the fault.
        Assert.Null(Store.GenerateTable());
        Assert.Equal(
            "number\tvolumes\tname\r\nINT\tSTRING_FLOAT\tSTRING\r\n"
            + "# all\r\n1\t1.0|0.50\tloud and clear\r\n5\t\tnew\r\n# the last\r\n7\t0.3333333|1E-05\tsoft\r\n",
            ReadTable("Bus"));
    }

    [Fact]
    public void What_refers_to_nothing_is_not_saved()
    {
        // The changes below are delegates, so they look up their row when they run, after the
        // tables were loaded again, and not when the list is built.
        string[] before = [.. Kinds.Select(ReadTable)];
        (Action Change, string Fault)[] changes =
        [
            (() => Store.AudioEvent.Dict[2].m_action = [8, 999], "Event_2: there is no Action_999"),
            (() => Store.AudioEvent.Dict[2].m_busGroup = 999, "Event_2: there is no Bus_999"),
            (() => Store.AudioAction.Dict[1].m_defineID = 999, "Action_1: there is no Define_999"),
            (() => Store.AudioDefine.Dict[1].m_file = [999], "Define_1: there is no File_999"),
            (() => Store.AudioDefine.Dict[1].m_global = 999, "Define_1: there is no Global_999"),
        ];
        foreach (var (change, fault) in changes)
        {
            // Drops the fault of the round before, so that the message can only come from this
            // one.
            Store.LoadTables();
            // A change without fault goes along, to show that one bad reference holds back the
            // whole save.
            Store.AudioEvent.Dict[1].m_eventDepict = "changed";
            change();
            Screen.save();
            Assert.Equal(fault, Message);
            Assert.Equal(before, Kinds.Select(ReadTable));
        }
    }

    [Fact]
    public void A_save_that_fails_leaves_all_files_as_they_were()
    {
        string[] before = [.. Kinds.Select(ReadTable)];
        Store.AudioEvent.Dict[1].m_eventDepict = "changed";
        // Two tables are changed, so a save that replaced one before it failed at the other would
        // show in the comparison.
        Store.AudioGlobal.Dict[1].m_Millisecond = 1;
        // A folder that already has this name keeps the save from writing a file there.
        Directory.CreateDirectory(Path.Combine(Project, "content/tables/AudioGlobal.tab.new"));
        Screen.save();
        Assert.NotEqual(Saved, Message);
        Assert.Equal(before, Kinds.Select(ReadTable));
        // The changes still count as unsaved, so they can be saved once the obstacle is gone.
        Assert.True(Store.IsChanged);
    }

    /// <summary>
    /// The first case gives row 2 the number of row 1, so two rows claim the same number; the
    /// second makes the rows wider than the table should be.
    /// </summary>
    [Theory]
    [InlineData("\n2\t", "\n1\t")]
    [InlineData("\n", "\tSTRING\n")] // one more column
    public void A_row_that_cannot_be_read_is_not_lost_and_holds_up_no_save_once_it_is_mended(string text, string fault)
    {
        string whole = ReadTable("Event"), faulty = whole.Replace(text, fault);
        Write("content/tables/AudioEvent.tab", faulty);
        Open(Project);
        Screen.save();
        Assert.Equal("AudioEvent.tab has rows that can't be read", Message);
        Assert.Equal(faulty, ReadTable("Event"));
        // The refused save leaves no work of the user's own behind, so closing needs no question.
        Assert.True(Closes);
        // What was done beside it is not forgotten unasked.
        int volume = Store.AudioBus.List[0];
        string name = Store.AudioBus.Dict[volume].m_busDepict;
        Store.AudioBus.Dict[volume].m_busDepict = "an hour of work";
        // Asking whether the window may close is what brings up the question checked next.
        Assert.False(Closes);
        Assert.StartsWith("Save the changes?", Question);
        Screen.m_Ask.close();
        // With the old name back nothing differs from the file any more, so the save below has
        // nothing to ask about.
        Store.AudioBus.Dict[volume].m_busDepict = name;

        Write("content/tables/AudioEvent.tab", whole);
        // The save notices the mended file by itself; nobody opens the project or loads the tables
        // again in between.
        Screen.save();
        Assert.Equal(("", Saved), (Question, Message));
        Assert.Equal(whole, ReadTable("Event"));
    }

    [Fact]
    public void Going_back_undoes_the_last_save_but_not_the_work_of_others()
    {
        string before = ReadTable("Event"), others = ReadTable("Global").Replace("60", "70");
        Store.AudioEvent.Dict[1].m_eventDepict = "changed";
        Screen.save();
        Assert.Contains("changed", ReadTable("Event"));
        // A second one has nothing to replace.
        Screen.save();
        // Written after the save, which had changed only the events, so going back must leave this
        // table alone.
        Write("content/tables/AudioGlobal.tab", others);
        Screen.reload();
        Answer();
        // Had the empty second save counted as the last one, "changed" would still stand here.
        Assert.Equal(before, ReadTable("Event"));
        Assert.Equal(others, ReadTable("Global"));
        Assert.Equal(70, Store.AudioGlobal.Dict[1].m_Millisecond);
        // An older screen below this one would go on asking about its changes.
        Assert.Single(World.Find("Canvas")!.Children, node => node.Name == "AudioEditor");
    }

    [Fact]
    public void A_save_keeps_what_others_have_written_meanwhile()
    {
        // Others change the pauses and the groups, the user only an event, so both sides fit
        // together without a question.
        string pauses = ReadTable("Global").Replace("\t60", "\t70"), groups = Read("content/tables/event.txt") + "new=1\n";
        Write("content/tables/AudioGlobal.tab", pauses);
        Write("content/tables/event.txt", groups);
        Screen.m_EditorEvent.setCellClick(1);
        // The text stands only in the field so far; the save has to fetch it from there.
        Screen.m_EditorEvent.m_Event_Desc.Text = "changed";
        Screen.save();
        Assert.Equal(("", Saved), (Question, Message));
        Assert.Contains("\tchanged\t", ReadTable("Event"));
        Assert.Equal((pauses, groups), (ReadTable("Global"), Read("content/tables/event.txt")));
        // The save takes in the tables of the others, yet the selected row and its text must stay
        // on the screen.
        Assert.Equal((1, "changed"), (Screen.m_EditorEvent.selectIndex, Screen.m_EditorEvent.m_Event_Desc.Text));
        Screen.show("UIGlobal");
        Assert.Equal("70", Screen.m_EditorGlobal.m_Time.Text);
    }

    [Theory]
    [InlineData("Mine", "mine")]
    [InlineData("Theirs", "theirs")]
    public void Who_has_changed_a_table_that_others_changed_too_is_asked(string answer, string kept)
    {
        // Both sides change the same cell of event 1, which the save can't settle alone.
        string theirs = ReadTable("Event").Replace("\tthree fruits burst\t", "\ttheirs\t");
        Write("content/tables/AudioEvent.tab", theirs);
        Screen.m_EditorEvent.setCellClick(1);
        Screen.m_EditorEvent.m_Event_Desc.Text = "mine";
        Screen.save();
        Assert.Contains("AudioEvent.tab", Question);
        // Nothing is written while the question is open.
        Assert.Equal(theirs, ReadTable("Event"));
        Click((answer == "Mine" ? Screen.m_Ask.main : Screen.m_Ask.other).Node);
        // For "mine" the expected text is their table with that cell replaced; for "theirs" the
        // replacement changes nothing.
        Assert.Equal(theirs.Replace("\ttheirs\t", $"\t{kept}\t"), ReadTable("Event"));
        Assert.Equal((kept, Saved), (Screen.m_EditorEvent.m_Event_Desc.Text, Message));
    }

    [Fact]
    public void Theirs_leaves_no_half_of_a_change()
    {
        // A sound that uses a pause is needed, because deleting that pause then changes two
        // tables: the pauses and the sounds.
        TableAudioDefine sound = Store.AudioDefine.Where(row => row.m_global > 0).First();
        string[] before = [.. Kinds.Select(ReadTable)];
        int pause = sound.m_global;
        Screen.show("UIGlobal", pause);
        Screen.m_EditorGlobal.delete();
        Answer();
        // The deletion is not saved yet, so the text on disk still has the pause.
        string theirs = ReadTable("Global") + "# theirs\n";
        Write("content/tables/AudioGlobal.tab", theirs);
        Screen.save();
        Assert.Contains("reads all tables again", Question);
        Click(Screen.m_Ask.other.Node);
        Assert.Equal(Saved, Message);
        Assert.Equal(before.Select((table, i) => Kinds[i] == "Global" ? theirs : table), Kinds.Select(ReadTable));
        // Taking only their pauses would leave the sound without its pause. The row is looked up
        // anew by its number, since the tables were read again.
        Assert.Equal(pause, Store.AudioDefine.Dict[sound.m_ID].m_global);
    }

    [Fact]
    public void Their_groups_cost_no_change_of_the_tables()
    {
        string groups = Read("content/tables/event.txt") + "new=1\n";
        // The user's new group collides with the group the others add below, while the changed
        // event collides with nothing.
        TypeDataManager.Singleton.addEventType("mine");
        Screen.m_EditorEvent.setCellClick(1);
        Screen.m_EditorEvent.m_Event_Desc.Text = "changed";
        Write("content/tables/event.txt", groups);
        Screen.save();
        Assert.Contains("reads the groups again", Question);
        Click(Screen.m_Ask.other.Node);
        // Their groups replace only the user's groups; the change of the event is saved all the
        // same.
        Assert.Contains("\tchanged\t", ReadTable("Event"));
        Assert.Equal(groups, Read("content/tables/event.txt"));
    }

    [Fact]
    public void A_new_project_begins_with_empty_tables()
    {
        string project = Path.Combine(Folder, "other"), folder = Path.Combine(project, "Assets/StreamingAssets/Table/Client");
        // One file is there already, without a word in it.
        Write(Path.Combine(folder, "AudioGlobal.tab"), "");
        Open(project);
        // Missing files and the file without a word both count as tables without rows.
        Assert.Empty(Store.AudioEvent.List);
        Screen.show("UIGlobal");
        Screen.m_EditorGlobal.openAddGlobalPanel();
        Screen.m_EditorGlobal.add();
        Screen.save();
        Assert.Equal(Saved, Message);
        // The save adds the two heading lines that the empty file lacked; the first row gets
        // number 1.
        Assert.Equal("ID\t毫秒\r\nINT\tINT\r\n1\t0\r\n", File.ReadAllText(Path.Combine(folder, "AudioGlobal.tab")));
        Assert.Equal(2, File.ReadAllLines(Path.Combine(folder, "AudioDefine.tab")).Length);
        // Only AudioGlobal.tab existed before the save, so there is only one file to keep a copy
        // of.
        Assert.Single(Directory.GetFiles(Path.Combine(folder, "copy")));
    }

    [Fact]
    public void Events_stand_in_groups()
    {
        // Event 7 is in two groups, "ui" comes twice, "odd" has no equals sign and "x" is no
        // number. The second "ui" adds nothing, "x" is dropped and "odd" becomes an empty group.
        Write("content/tables/event.txt", "music=3,7\nui=7\r\n\nempty=\nodd\nui=7,x\n");
        var groups = TypeDataManager.Singleton;
        groups.loadTypesData();
        Assert.Equal(["music", "ui", "empty", "odd"], groups.types);
        Assert.Equal([7], groups.event_types["ui"]);
        Assert.DoesNotContain(7, groups.noneTypeEvents);
        Assert.True(groups.moveEventToType(9, "ui"));
        // False tells that the event was in the group already.
        Assert.False(groups.moveEventToType(9, "ui"));
        // Event 3 loses its only group and counts as ungrouped, while 7 is still held by "ui".
        groups.removeEventType("music");
        groups.addEventType("new");
        Assert.Null(groups.save());
        Assert.Equal("ui=7,9\nempty=\nodd=\nnew=\n", Read("content/tables/event.txt"));
        Assert.Contains(3, groups.noneTypeEvents);
        Assert.DoesNotContain(9, groups.noneTypeEvents);

        // Each stands there once, also where an event that was taken back has left its number to a new one.
        groups.removeEventType("ui");
        Assert.Single(groups.noneTypeEvents, 7);
        // The first call takes 7 out of the ungrouped events, the second must not enter it twice.
        groups.addNewEventToType(7, "odd");
        groups.addNewEventToType(7, "odd");
        Assert.Equal([7], groups.event_types["odd"]);
        Assert.DoesNotContain(7, groups.noneTypeEvents);
    }
}
