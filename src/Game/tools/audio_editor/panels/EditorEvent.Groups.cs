/*
 * Sorts events into named groups and decides which of them the list shows. selectType is the state
 * all of it turns on: Listed picks the numbers by it, and ShowGroup() changes it and fills the
 * list again. The groups themselves are kept by TypeDataManager; after a change there,
 * ListGroups() renews the list of groups and FillList() that of events. Moving an event up or down
 * changes the very list that Listed returns, so the new order lasts.
 */
using ClientCore;

namespace AudioEditor;

// Events are many: people sort them into groups, and the list shows one of these.
public sealed partial class EditorEvent
{
    [Layout] public ScrollItems m_EventType_ScrollRect = null!;
    [Layout] public Node m_EventType_Add_Panel = null!;
    [Layout] public TextField m_Event_Type = null!;
    [Layout] public Node m_EventToTypePanel = null!;
    [Layout] public DropDown m_EventType_DropDown = null!;

    /// <summary>The group that the list shows; empty for none.</summary>
    public string selectType { get; private set; } = "";

    // The first group is shown before anybody chooses one.
    private bool _isChosen;

    private static TypeDataManager Groups => TypeDataManager.Singleton;

    /// <summary>
    /// Apart from the empty one, these are the lists themselves and not copies, which Move() relies
    /// on. The name of a group that is gone would throw here, so RemoveGroup() has to leave the
    /// group once it is deleted.
    /// </summary>
    protected override List<int> Listed => selectType switch
    {
        "" => [],
        TypeDataManager.NONETYPE => Groups.noneTypeEvents,
        TypeDataManager.ALLTYPE => m_List,
        _ => Groups.event_types[selectType],
    };

    public void clickEventType(Node cell)
    {
        if (cell.Name != selectType) ShowGroup(cell.Name);
        // ShowGroup() clears the flag, so it can only be set afterwards. A click on the group
        // already shown sets it, too.
        _isChosen = true;
    }

    public void openAddEventTypePanel() => Open(m_EventType_Add_Panel, m_Event_Type, "", addNewEventType);

    public void closeAddEventTypePanel() => m_EventType_Add_Panel.Active = false;

    public void addNewEventType()
    {
        string name = m_Event_Type.Text.Trim();
        // Listed gives the empty name and the two fixed ones a meaning of their own, so the events
        // of a group called that could not be shown.
        if (name is "" or TypeDataManager.NONETYPE or TypeDataManager.ALLTYPE || name.Contains('='))
        {
            HintOf(m_EventType_Add_Panel).Text = "A group can't have this name";
            m_Event_Type.Focused = true;
            return;
        }
        closeAddEventTypePanel();
        Groups.addEventType(name);
        ListGroups();
        // Reveal() looks among the names that the list was last filled with, so ListGroups() has
        // to come first.
        m_EventType_ScrollRect.Reveal(name);
    }

    /// <summary>Takes the group away, not its events.</summary>
    public void delEventType()
    {
        if (selectType is "" or TypeDataManager.NONETYPE or TypeDataManager.ALLTYPE) return;
        // An empty group has nothing to lose and goes without a question.
        if (Groups.event_types[selectType].Count is 0) RemoveGroup();
        else m_UIMain.m_Ask.ask($"Delete the group {selectType}?", "Its events stay, and have to be sorted anew.",
            new("Delete", "Delete the group, keep its events", RemoveGroup));
    }

    private void RemoveGroup()
    {
        Groups.removeEventType(selectType);
        ListGroups();
        ShowGroup("");
    }

    public void openMoveEventToTypePane()
    {
        if (Groups.types.Count == 0) return;
        if (selectIndex == 0)
        {
            m_Top_Panel.showHint("没有选中事件", "Choose an event first");
            return;
        }
        m_EventToTypePanel.Active = true;
        m_EventType_DropDown.SetOptions(Groups.types);
        m_EventType_DropDown.Position = 0;
    }

    public void closeEventToTypePane() => m_EventToTypePanel.Active = false;

    public void moveEventToType()
    {
        closeEventToTypePane();
        if (selectType == "")
        {
            m_Top_Panel.showHint("事件类型", "Choose a group first");
            return;
        }
        // The position counts in Groups.types, the same list that filled the drop-down when the
        // panel opened.
        Groups.moveEventToType(selectIndex, Groups.types[m_EventType_DropDown.Position]);
        // The event may have left the group that is shown, so the list is filled again.
        FillList();
    }

    public void saveEventType() => m_UIMain.saveGroups();

    public void OnMoveUpClick() => Move(-1);

    public void OnMoveDownClick() => Move(1);

    protected override void Insert(int id, TableAudioEvent row)
    {
        // The event joins its group and the table before the list is filled; only then is there a
        // row for setCellClick() to choose.
        Groups.addNewEventToType(id, selectType);
        Table.Add(id, row);
        FillList();
        setCellClick(id);
    }

    protected override void Unlink(int id) => Groups.removeEvent(id);

    private void ShowEventType()
    {
        m_EventType_ScrollRect.Clicked = clickEventType;
        // Set before ListGroups(), because filling the list asks for the hint of each row in
        // sight.
        m_EventType_ScrollRect.Hint = name => name switch
        {
            TypeDataManager.NONETYPE => "Events without a group",
            TypeDataManager.ALLTYPE => "All events",
            _ => "",
        };
        ListGroups();
        // Without any group of their own making, people see all events.
        ShowGroup(Groups.types.FirstOrDefault(TypeDataManager.ALLTYPE));
    }

    private void ListGroups() =>
        m_EventType_ScrollRect.Fill([TypeDataManager.NONETYPE, TypeDataManager.ALLTYPE, .. Groups.types]);

    private void ShowGroup(string name)
    {
        (selectType, _isChosen) = (name, false);
        m_EventType_ScrollRect.Chosen = name;
        // Filling a list keeps its scroll position, so it goes back to the top first. The mark
        // comes last: it scrolls to the chosen event if this group has it, and otherwise leaves
        // the list at the top.
        m_ScrollRect.ScrollTo(0);
        FillList();
        m_ScrollRect.Chosen = NameOf(selectIndex);
    }

    /// <summary>Changes places with the neighbour in the list that is shown.</summary>
    private void Move(int way)
    {
        // Numbers without a row are skipped, so an event changes places with the neighbour people
        // see. With Listed [3, 8, 5] and no row for 8, moving 5 up swaps it with 3 and gives [5,
        // 8, 3].
        int[] shown = [.. Listed.Where(m_Dict.ContainsKey)];
        int place = Array.IndexOf(shown, selectIndex), next = place + way;
        // Covers a chosen event that is not in this group, as well as both ends of the list.
        if (place < 0 || next < 0 || next >= shown.Length) return;
        Swap(Listed, selectIndex, shown[next]);
        // Events without a group follow the order of all.
        if (selectType == TypeDataManager.NONETYPE) Swap(m_List, selectIndex, shown[next]);
        FillList();
        m_ScrollRect.Chosen = NameOf(selectIndex);
    }

    /// <summary>
    /// Both numbers have to be in the list: for a missing one IndexOf() gives -1, and the access
    /// throws.
    /// </summary>
    private static void Swap(List<int> list, int one, int other)
    {
        int a = list.IndexOf(one), b = list.IndexOf(other);
        (list[a], list[b]) = (list[b], list[a]);
    }
}
