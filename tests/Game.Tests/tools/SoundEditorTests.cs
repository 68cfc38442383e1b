/*
 * Works the sound editor by clicks, keys and direct calls to its panels, and checks the rows in
 * Store, the tables on the disk and what Message and Question say. Rows refer to each other by
 * number: an event lists actions, an action names a sound, a sound lists files, and events and
 * sounds may also name a bus or a pause. Several tests delete or change one row and look at those
 * that refer to it. Where a question comes up, nothing goes until Answer is called. Open reads the
 * project anew, which shows what really reached the disk.
 */
using AudioEditor;

namespace GameTests;

public class SoundEditorTests : SoundEditorStage
{
    /// <summary>
    /// Rows have nodes only while they are in or near the visible stretch of the list, so this
    /// finds nothing for one that is scrolled away.
    /// </summary>
    private static Node Cell(ScrollItems list, string name) => list.m_Content.Find(name)!;

    [Fact]
    public void A_group_shows_its_events_and_an_event_its_actions()
    {
        EditorEvent events = Screen.m_EditorEvent;
        // At the start a group is chosen but no event, for which selectIndex is 0.
        Assert.Equal((0, "board"), (events.selectIndex, events.selectType));
        Click(Cell(events.m_ScrollRect, "Event_4"));
        Assert.Equal("second burst in a row", events.m_Event_Desc.Text);
        // The first child is passed over, as it is no row. The actions stand in the order of the
        // event, 106 before 2, and not by number.
        Assert.Equal(["Action_106", "Action_2"], events.m_Action_Content.Children.Skip(1).Select(cell => cell.Name));
        Click(events.m_Action_Content.Find("Action_2/editor")!);
        Assert.Equal("UIAction", Screen.curEditPanel);
        Assert.Equal("2", Screen.m_EditorAction.m_ID.Text);
        // The way back: the list of events in the action's panel leads to event 4 again.
        Click(Screen.m_EditorAction.m_Event_Content.Find("Event_4/editor")!);
        Assert.Equal("4", events.m_ID.Text);
    }

    [Fact]
    public void A_group_begins_at_its_top_and_a_new_one_is_in_sight()
    {
        EditorEvent events = Screen.m_EditorEvent;
        Click(Cell(events.m_EventType_ScrollRect, TypeDataManager.ALLTYPE));
        // The long list is moved by hand before the group changes. The first event of animals has
        // a node only if the new list begins at its top and does not keep the old position.
        events.m_ScrollRect.Node.Get<ScrollView>()!.Position = default;
        Steps(1);
        Click(Cell(events.m_EventType_ScrollRect, "animals"));
        Assert.NotNull(events.m_ScrollRect.m_Content.Find($"Event_{TypeDataManager.Singleton.event_types["animals"][0]}"));

        // So many groups do not fit into view, so the last can be clicked only if the list has
        // moved along with it.
        for (int i = 1; i <= 20; i++)
        {
            events.openAddEventTypePanel();
            events.m_Event_Type.Text = $"new {i}";
            events.addNewEventType();
        }
        Steps(1);
        Click(Cell(events.m_EventType_ScrollRect, "new 20"));
        Assert.Equal("new 20", events.selectType);
    }

    [Fact]
    public void A_field_that_cannot_be_read_keeps_the_row_and_the_panel()
    {
        Screen.show("UIDefine");
        EditorDefine sounds = Screen.m_EditorDefine;
        string before = ReadTable("Define");
        // Each text is wrong in its own way: a word, a comma where a point belongs, and a number
        // that can be read but not held.
        foreach (var (typed, fault) in new[] { ("loud", "no number"), ("9,5", "no number"), ("1e99", "too large") })
        {
            sounds.m_Volume_Max.Text = typed;
            // Three ways out are tried: another row, another panel and a save. While the field
            // cannot be read, none may get through, so row 1 of UIDefine stays chosen and the
            // table on the disk stays as it was.
            Click(Cell(sounds.m_ScrollRect, "Define_2"));
            Screen.show("UIBus");
            Screen.save();
            Assert.Equal($"有值未输入或输入格式错误\nVolume to: \"{typed}\" is {fault}", Message);
            Assert.Equal(("UIDefine", 1), (Screen.curEditPanel, sounds.selectIndex));
            Assert.Equal(before, ReadTable("Define"));
        }
        sounds.m_Volume_Max.Text = "9.5";
        Screen.save();
        Assert.Contains("\t9.5\t10\n", ReadTable("Define"));

        sounds.m_Fade_In.Text = "0.5";
        Screen.save();
        Assert.EndsWith("\"0.5\" is no whole number", Message);
        // Put right again, so that the save below depends on the volume field alone.
        sounds.m_Fade_In.Text = "0";

        // Music has no such field: nobody could mend it there.
        sounds.m_Volume_Max.Text = "loud";
        sounds.m_Rule_Dropdown.Position = 0;
        Screen.save();
        Assert.Equal(Saved, Message);
    }

    [Fact]
    public void Rows_are_added_copied_and_deleted()
    {
        Screen.show("UIDefine");
        EditorDefine sounds = Screen.m_EditorDefine;
        int last = sounds.m_List[^1];
        const string NoNumber = "请输入ID  Type a whole number from 1 on", Taken = "已存在该ID  This number is taken";
        // None of these may make a row: the first two are not whole numbers from 1 on, and 7 is in
        // use. The end of the list is compared afterwards to show it.
        foreach (var (number, told) in new[] { ("", NoNumber), ("-3", NoNumber), ("7", Taken) })
        {
            sounds.openAddDefinePanel();
            sounds.m_Define_ID.Text = number;
            sounds.add();
            Assert.Equal(told, sounds.m_Define_Add_Panel.Find("bg/Define/hint")!.Get<Label>()!.Text);
        }
        sounds.closeAddDefinePanel();
        Assert.Equal(last, sounds.m_List[^1]);

        sounds.setCellClick(39);
        sounds.copy();
        // A copy gets the number after the last one and is chosen at once.
        Assert.Equal(last + 1, sounds.selectIndex);
        Assert.Equal(sounds.m_Dict[39].m_file, sounds.m_Dict[last + 1].m_file);
        // No action uses the copy yet, so it goes without a question, and the choice falls on the
        // row before it.
        sounds.delete();
        Assert.Equal("", Question);
        Assert.Equal(last, sounds.selectIndex);

        sounds.setCellClick(39);
        sounds.delete();
        Assert.Equal("Delete Define_39? It is used by Action_39.", Question);
        Assert.True(sounds.m_Dict.ContainsKey(39));
        Answer();
        // The action stays and its reference becomes 0, so it does not point at a row that is
        // gone, and the save below goes through.
        Assert.Equal(0, Store.AudioAction.Dict[39].m_defineID);
        Assert.Equal(40, sounds.selectIndex);
        Screen.save();
        Assert.Equal(Saved, Message);
    }

    [Fact]
    public void A_double_click_makes_or_takes_away_one_thing_not_two()
    {
        Screen.show("UIDefine", 39);
        EditorDefine sounds = Screen.m_EditorDefine;
        int[] rows = [.. sounds.m_List];
        foreach (string hint in (string[])["Copy it", "Copy it", "Delete it", "Take the file out"])
        {
            Node button = sounds.Node.GetAll<Button>().Single(button => button.Node.Get<ToolHint>()?.Text == hint).Node;
            Click(button);
            Click(button);
            // Lets enough time pass for the next pair of clicks to count as a new one.
            Steps(60);
        }
        // Two copies and one deletion leave one row more. Had each click counted, four copies and
        // two deletions would have left two.
        Assert.Equal([.. rows, rows[^1] + 1], sounds.m_List);
        // Brings what the panel shows into the row, which is compared next: it lacks the first
        // file and no other.
        Assert.True(sounds.save());
        Assert.Equal(sounds.m_Dict[39].m_file[1..], sounds.m_Dict[sounds.selectIndex].m_file);
    }

    [Fact]
    public void A_deleted_sound_stays_away_when_a_new_file_comes()
    {
        // With a recipe for each known file the reload finds none gone, so no question about
        // missing sounds comes up.
        foreach (string name in Store.AudioFile.Dict.Values.Select(row => row.m_audioName)) Recipe(name);
        Screen.show("UIAction");
        // The action's panel has action 1 chosen while its sound is deleted in another panel. What
        // it still shows must not be written back by the reload, or the action would name the
        // deleted sound again.
        Screen.m_EditorAction.setCellClick(1);
        Screen.show("UIDefine", Store.AudioAction.Dict[1].m_defineID);
        Screen.m_EditorDefine.delete();
        Answer();
        Recipe("brand_new");
        Screen.show("UIAudio");
        Screen.m_EditorAudio.reloadFileList();
        Assert.Equal(0, Store.AudioAction.Dict[1].m_defineID);
        Screen.save();
        Assert.Equal(Saved, Message);
    }

    [Fact]
    public void The_window_stays_open_until_the_changes_are_decided()
    {
        Assert.True(Closes);
        Screen.m_EditorEvent.setCellClick(1);
        // Only the field is changed and no save has run, yet closing has to notice it. The refused
        // closing asks, and the answer writes the change.
        Screen.m_EditorEvent.m_Event_Desc.Text = "changed";
        Assert.False(Closes);
        Answer();
        Assert.Contains("\tchanged\t", ReadTable("Event"));
        Assert.True(Closes);
    }

    [Fact]
    public void A_number_that_is_refused_can_be_typed_anew_at_once()
    {
        EditorEvent events = Screen.m_EditorEvent;
        int last = events.m_List.Max();
        events.openAddEventPanel();
        Keys.Type("1");
        Steps(1);
        Keys.Down(Key.Return);
        Steps(2);
        Assert.True(events.m_Event_Add_Panel.Active);
        // Typed without a click into the field. The refused 1 has to be out of the way, or it
        // would stand before the new digits and make another number.
        Keys.Type($"{last + 5}");
        Steps(1);
        Keys.Down(Key.Return);
        Steps(2);
        Assert.Equal(last + 5, events.selectIndex);
    }

    [Fact]
    public void What_would_fall_silent_or_have_to_be_sorted_anew_goes_only_after_a_question()
    {
        var events = Screen.m_EditorEvent;
        events.setCellClick(3);
        events.delete();
        // An event is played by its number from the game, which the tables do not show, so the
        // question names that use instead of a list of rows.
        Assert.Equal("Delete Event_3? It is used by whatever plays number 3 in the game.", Question);
        Assert.True(events.m_Dict.ContainsKey(3));
        Answer();
        Assert.False(events.m_Dict.ContainsKey(3));

        string group = events.selectType;
        events.delEventType();
        // The group, too, is still there until the question is answered.
        Assert.Contains(group, TypeDataManager.Singleton.types);
        Answer();
        Assert.DoesNotContain(group, TypeDataManager.Singleton.types);
    }

    [Fact]
    public void The_order_of_events_outlives_a_save_and_the_table_stays_sorted()
    {
        EditorEvent events = Screen.m_EditorEvent;
        Click(Cell(events.m_EventType_ScrollRect, TypeDataManager.ALLTYPE));
        Click(Cell(events.m_ScrollRect, "Event_2"));
        events.OnMoveUpClick();
        events.OnMoveUpClick();
        string before = ReadTable("Event");
        Assert.True(Store.IsChanged);
        Screen.save();
        // A second save with nothing new to write must not lose the order.
        Screen.save();
        Assert.False(Store.IsChanged);
        // The order is kept apart from the table: moving an event counts as a change, but the rows
        // are written by number, so the text stays the same.
        Assert.Equal(before, ReadTable("Event"));
        // As after a crash: only what stands on the disk is left.
        Host.Store.Player.Reload();
        Open(Project);
        Assert.Equal([2, 1, 3], Store.AudioEvent.List.Take(3));
    }

    [Fact]
    public void A_sound_takes_another_file()
    {
        Screen.show("UIDefine", 39);
        EditorDefine sounds = Screen.m_EditorDefine;
        Click(sounds.m_File_Content.Find("File_76/replace")!);
        sounds.m_File_Dropdown.Position = Store.AudioFile.List.IndexOf(81);
        sounds.addNewFile();
        sounds.m_File_Content.Find("File_81/type/InputField")!.Get<TextField>()!.Text = "2";
        Assert.True(sounds.save());
        // 81 has taken the place of 76 and stands last. m_type has one value for each file at the
        // same index, so the 2 typed for File_81 has to be last as well, with the -3 of the others
        // unmoved.
        Assert.Equal([75, 77, 78, 79, 80, 81], sounds.m_Dict[39].m_file);
        Assert.Equal([-3, -3, -3, -3, -3, 2], sounds.m_Dict[39].m_type);

        // One that goes and comes back is drawn as before.
        sounds.deleteFile();
        sounds.openAddFilePanel();
        sounds.m_File_Dropdown.Position = Store.AudioFile.List.IndexOf(81);
        sounds.addNewFile();
        Assert.True(sounds.save());
        Assert.Equal(2, sounds.m_Dict[39].m_type[^1]);
    }

    [Fact]
    public void A_sound_of_one_file_that_plays_for_ever_still_does_after_a_save()
    {
        Screen.show("UIDefine", 33);
        int file = Assert.Single(Screen.m_EditorDefine.m_Dict[33].m_file);
        Screen.m_EditorDefine.m_File_Content.Find($"File_{file}/type/InputField")!.Get<TextField>()!.Text = "-1";
        Screen.save();
        Assert.Equal(Saved, Message);
        Open(Project);
        // Comes from the disk after Open, so the -1 has to outlive the writing and the reading,
        // even though a sound with a single file has nothing to choose between.
        Assert.Equal([-1], Store.AudioDefine.Dict[33].m_type);
    }

    [Fact]
    public void New_recipes_can_be_heard_and_missing_ones_are_dropped_when_wished()
    {
        EditorAudio files = Screen.m_EditorAudio;
        Screen.show("UIAudio");
        string[] names = [.. Store.AudioFile.Dict.Values.Select(row => row.m_audioName)];
        // There is no recipe yet. That is not taken to mean that each sound is gone: the rows
        // stay, and a message tells of it.
        files.reloadFileList();
        Assert.Equal(names, Store.AudioFile.Dict.Values.Select(row => row.m_audioName));
        Assert.Equal("There are no sounds in this project", Message);

        // The one name left out is the sound that counts as gone further down.
        foreach (string name in names.Where(name => name != "ice_break_1")) Recipe(name);
        // The files line has two notes, which makes two sounds, bell_1 and bell_2. The recipe
        // called instruments is not reported as a sound.
        Recipe("bell", "loud -18\nfiles C5 E5\nmarimba : 1\n");
        Recipe("instruments", "");
        // Has to be read before the reload, as the new events are numbered from here; the one
        // after it belongs to bell_2.
        int event_ = Store.AudioEvent.NextId;
        files.reloadFileList();
        Assert.Equal("New: bell_1, bell_2", Message);
        Assert.Single(files.m_Define_Content.Children.Skip(1));
        TableAudioEvent made = Store.AudioEvent.Dict[event_ + 1];
        // Follows the chain that the reload has made, from the event over its one action to the
        // sound and on to its one file.
        TableAudioDefine sound = Store.AudioDefine.Dict[Store.AudioAction.Dict[Assert.Single(made.m_action)].m_defineID];
        Assert.Contains(made.m_ID, TypeDataManager.Singleton.noneTypeEvents);
        Assert.Equal("bell_2", Store.AudioFile.Dict[Assert.Single(sound.m_file)].m_audioName);

        Assert.Equal("These sounds are gone ice_break_1", Question);
        // The question alone changes nothing: 76, the row of ice_break_1, is still in the sound.
        Assert.Contains(76, Store.AudioDefine.Dict[39].m_file);
        Answer();
        Assert.DoesNotContain(76, Store.AudioDefine.Dict[39].m_file);
        // Sound 39 had six files. Its m_type has to lose the value of the missing one, or the
        // values after it would belong to the wrong files.
        Assert.Equal(5, Store.AudioDefine.Dict[39].m_type.Length);
        Screen.save();
        Assert.Equal(Saved, Message);
    }

    [Fact]
    public void What_is_not_saved_yet_can_be_heard()
    {
        // Asks the players themselves, so it shows which files are playing and also how often each
        // does.
        string[] Heard() => [.. AudioSubject.GetInstance().Players.Select(player => player.File)];
        Screen.show("UIEvent", 1);
        EditorEvent events = Screen.m_EditorEvent;
        events.setCellClick(1);
        // Changed in the store alone, with no save, so play must not go by the tables on the disk.
        // Index 7 is the eighth file, match_8.
        Store.AudioDefine.Dict[1].m_file = [Store.AudioFile.List[7]];
        events.play();
        Assert.Equal(["match_8"], Heard());
        Screen.show("UIAudio", 1);
        // A file that is not built yet still gets a player under its name, and the message tells
        // why nothing sounds. For one that is built the message stays empty.
        foreach (var (file, told) in new[] { ("brand_new", "brand_new is not built yet: press F5"), ("match_1", "") })
        {
            Store.AudioFile.Dict[1].m_audioName = file;
            Screen.m_EditorAudio.play();
            Assert.Equal((file, told), (Assert.Single(Heard()), Message));
        }

        Screen.show("UIEvent", 93);
        Node play = events.Node.GetAll<Button>().Single(button => button.Node.Get<ToolHint>()?.Text.StartsWith("Play it") == true).Node;
        Click(play);
        Click(play); // a double click
        Assert.Equal(["map"], Heard());
        // After the wait a click counts by itself and ends the music. Right after the first one it
        // was taken for the other half of a double click.
        Steps(60);
        Click(play);
        Assert.Empty(Heard());

        // Music that begins later, and as a mere file.
        Store.AudioAction.Dict[events.m_Dict[93].m_action[0]].m_delay = 500;
        // Heard is asked with no step in between, so music with a delay has to have its player at
        // once, and only one.
        events.play();
        Assert.Equal(("map", ""), (Assert.Single(Heard()), Message));
        Screen.show("UIAudio", Store.AudioFile.Where(row => row.m_audioName == "map").Single().m_ID);
        Screen.m_EditorAudio.play();
        Assert.Equal(["map"], Heard());
        // The same call starts and ends. The first leaves one player although the event's music
        // was on already, and this one leaves none.
        Screen.m_EditorAudio.play();
        Assert.Empty(Heard());

        // A screen that opens anew could not end it any more.
        Screen.m_EditorAudio.play();
        Open(Project);
        Assert.Empty(Heard());
    }

    [Fact]
    public void Another_project_opens_once_the_changes_of_this_one_are_decided()
    {
        string other = Directory.CreateDirectory(Path.Combine(Folder, "other")).FullName;
        Screen.updateProjectPath();
        Screen.m_Txt_ProPath.Text = Path.Combine(Folder, "nowhere");
        Screen.setProjectPathHandler();
        // A folder that does not exist is refused, and the window stays open for another try.
        Assert.True(Screen.m_Win_ProPath.Active);

        Screen.show("UIBus");
        Screen.m_EditorBus.m_Music.Text = ".25";
        Screen.m_Txt_ProPath.Text = other;
        Screen.setProjectPathHandler();
        // The project does not change before the answer. The change is then written to the old
        // one, where .25 becomes 0.25, and only after that is the other opened.
        Assert.Equal(Project, Store.tablePath);
        Answer();
        Assert.Contains("1\t0.25|1|1", ReadTable("Bus"));
        Assert.Equal(other, Store.tablePath);
        // The other folder is empty, so no event is chosen and nothing of the old project may be
        // left in the panels.
        Assert.Equal(("UIEvent", ""), (Screen.curEditPanel, Screen.m_EditorEvent.m_ID.Text));
        Assert.Empty(Screen.m_EditorBus.m_List);
    }

    [Fact]
    public void A_search_begins_with_the_first_hit_whatever_group_is_shown()
    {
        EditorEvent events = Screen.m_EditorEvent;
        Click(events.m_Search_Content!.Node);
        Keys.Type("frog");
        Steps(1);
        // In the order of the list, which the search follows from one hit to the next.
        int[] hits = [.. events.m_List.Where(id => events.m_Dict[id].m_eventDepict.Contains("frog"))];
        Assert.Equal(hits[0], events.selectIndex);
        Assert.True(Cell(events.m_ScrollRect, $"Event_{hits[0]}").Find("select")!.Active);
        Click(events.Node.GetAll<Button>().Single(button => button.Node.Get<ToolHint>()?.Text == "On to the next hit").Node);
        Assert.Equal(hits[1], events.selectIndex);

        // One that was deleted is not in the way of the next.
        events.delete();
        Answer();
        // With hits[1] deleted, a step back and a step on have to end at hits[2]; a deleted number
        // left among the hits would be met on the way.
        events.onSearchLastClick();
        events.onSearchNextClick();
        Assert.Equal(hits[2], events.selectIndex);

        // The chosen one is found, too, when the list was scrolled away from it.
        events.m_ScrollRect.Node.Get<ScrollView>()!.Position = default;
        Steps(1);
        // A number with its point is how the text of a row begins, so this finds the event that is
        // chosen already. The choice does not change, and the list has to move all the same.
        events.m_Search_Content.Text = $"{hits[2]}.";
        events.onSearchClick();
        Steps(1);
        Assert.NotNull(events.m_ScrollRect.m_Content.Find($"Event_{hits[2]}"));
    }

    [Fact]
    public void Pauses_and_volumes_in_use_can_be_deleted()
    {
        // Takes the first sound that names a pause, and below the first event that names a bus, so
        // the test does not depend on their numbers.
        TableAudioDefine sound = Store.AudioDefine.Where(row => row.m_global > 0).First();
        Screen.show("UIGlobal", sound.m_global);
        Screen.m_EditorGlobal.delete();
        Assert.Contains($"Define_{sound.m_ID}", Question);
        Answer();
        TableAudioEvent loud = Store.AudioEvent.Where(row => row.m_busGroup > 0).First();
        Screen.show("UIBus", loud.m_busGroup);
        Screen.m_EditorBus.delete();
        Assert.Contains($"Event_{loud.m_ID}", Question);
        Answer();
        Screen.save();
        Assert.Equal(Saved, Message);
        // Both rows stay and lose only the reference: each number becomes NotSet, so neither names
        // a row that is gone.
        Assert.Equal((AudioMain.NotSet, AudioMain.NotSet), (sound.m_global, loud.m_busGroup));
    }

    [Fact]
    public void A_bus_of_which_a_row_says_nothing_is_as_loud_as_ever_after_a_look_at_it()
    {
        Write("content/tables/AudioBus.tab", ReadTable("Bus") + "9\t0.5\tmusic alone\n");
        Open(Project);
        Screen.show("UIBus", 9);
        Screen.save();
        // The row gives only the first of seven values. The other six have to count as 1, full
        // volume, and not as 0, which would be silence; showing the row and saving it must not
        // change that.
        Assert.Equal([0.5f, 1, 1, 1, 1, 1, 1], Store.AudioBus.Dict[9].m_busTable);
    }

    [Fact]
    public void A_changed_pause_reaches_the_sounds_that_keep_it()
    {
        TableAudioDefine sound = Store.AudioDefine.Where(row => row.m_global > 0).First();
        Screen.show("UIGlobal", sound.m_global);
        Screen.m_EditorGlobal.m_Time.Text = "1234";
        Screen.save();
        Open(Project);
        // The sound has the time of its pause in a field of its own, beside the number of the
        // pause. After the save and the reading it has to show the new 1234, though only the pause
        // was edited.
        Assert.Equal(1234, Store.AudioDefine.Dict[sound.m_ID].m_globalDepict);
    }

    [Fact]
    public void Every_button_and_field_says_what_it_is_for()
    {
        Screen.show("UIBus");
        Screen.m_EditorBus.m_Music.Text = "0.5";
        Screen.m_Txt_ProPath.Text = Folder;
        // With a change unsaved, another folder brings the question up, so its buttons are looked
        // at along with the rest of the screen.
        Screen.setProjectPathHandler();
        Assert.StartsWith("Save the changes?", Question);
        // Rows of lists speak for themselves, and so do numbers that nobody can change.
        Assert.Empty(Silent(Screen.Node).Where(thing => !thing.Contains("/template")));
    }

    [Fact]
    public void Thousands_of_events_need_rows_only_for_what_is_seen()
    {
        // Put straight into the store; the click on the group of all events below then makes the
        // list show them.
        for (int id = 1000; id < 3000; id++)
            Store.AudioEvent.Add(id, new() { m_eventDepict = $"made by a test, number {id} of a great many", m_action = [] });
        EditorEvent events = Screen.m_EditorEvent;
        Click(Cell(events.m_EventType_ScrollRect, TypeDataManager.ALLTYPE));
        events.m_Search_Content!.Text = "number 2500";
        events.onSearchClick();
        Steps(1);
        Assert.Equal(2500, events.selectIndex);
        Node cell = Cell(events.m_ScrollRect, "Event_2500");
        Assert.True(cell.Find("select")!.Active);
        Assert.Equal("2500. made by a test, number 2500 of a grea...", cell.Find("Text")!.Get<Label>()!.Text);
        // Out of more than 2000 events only about a screenful has nodes. A node for each would
        // break the upper bound, and a list that is not filled the lower one.
        Assert.InRange(events.m_ScrollRect.m_Content.Children.Count, 15, 25);

        // The row cuts its text short, so the pointer has to rest on it to bring up the tip with
        // the whole of it.
        Pointer.Move(Camera.Main!.ToScreen(cell.Position));
        Steps(2);
        Assert.True(Screen.m_Tip.Node.Active);
        Assert.Equal("2500. made by a test, number 2500 of a great many", Screen.m_Tip.tipText.Text);
    }

    [Fact]
    public void An_action_that_is_deleted_leaves_its_events()
    {
        Screen.show("UIAction");
        Screen.m_EditorAction.setCellClick(2);
        Screen.m_EditorAction.delete();
        Answer();
        // Event 4 is one that had action 2. The number is taken out of the list of each event, so
        // none names a missing action and the save goes through.
        Assert.DoesNotContain(Store.AudioEvent.Dict.Values, row => row.m_action.Contains(2));
        Screen.save();
        Assert.Equal(Saved, Message);
    }
}
