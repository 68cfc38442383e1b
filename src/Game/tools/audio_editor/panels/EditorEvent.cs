/*
 * Edits one event at a time: ShowRow spreads a row over the text fields, the two bus choices and
 * the list of action cells, and ReadFields gathers them back into the row. Actions added or
 * removed here change only the cells until ReadFields takes their numbers. The bus choices and the
 * cell labels are built from the other tables in Store, so they are filled again when the panel is
 * shown or a row is displayed.
 */
using ClientCore;

namespace AudioEditor;

/// <summary>The panel of events: what the game asks for by number, sorted into groups.</summary>
public sealed partial class EditorEvent : EditorPanel<TableAudioEvent>
{
    [Layout] public TextField m_Bus_In = null!, m_Bus_Out = null!, m_Event_Desc = null!;
    [Layout] public DropDown m_Bus_Group = null!, m_Bus_Return = null!, m_Action_Dropdown = null!;
    [Layout] public Node m_Action_Content = null!;
    [Layout] public Node m_Action_Select_Panel = null!;
    [Layout] public TextField m_Action_Search = null!;
    [Layout] public Node m_Event_Add_Panel = null!;
    [Layout] public TextField m_Event_ID = null!;

    private SubList _actions = null!;
    private IdChoice _busGroup = null!, _busReturn = null!, _offered = null!;

    protected override AudioTable<TableAudioEvent> Table => Store.AudioEvent;
    protected override (Node, TextField)? Dialog => (m_Event_Add_Panel, m_Event_ID);
    protected override string Taken => "已经存在该ID  This number is taken";

    public override void initDict()
    {
        _actions = new(m_Action_Content, "Action_");
        _offered = new(m_Action_Dropdown, search: m_Action_Search);
        _busGroup = new(m_Bus_Group, withNone: true);
        _busReturn = new(m_Bus_Return, withNone: true);
        // Fills _busGroup and _busReturn, so both must have been made above.
        OfferVolumes();
        ShowEventType();
        base.initDict();
    }

    // Nothing is chosen before somebody chooses it.
    public override void initShow()
    {
        OfferVolumes();
        updateInfo();
    }

    // Who came by a search or from another panel sees where he is.
    public override void setCellClick(int id)
    {
        base.setCellClick(id);
        // The group changes only if the base has really selected this event and the list shown
        // lacks it.
        if (selectIndex == id && !Listed.Contains(id)) ShowGroup(TypeDataManager.ALLTYPE);
    }

    public void openAddEventPanel() => OpenDialog();
    public void closeAddEventPanel() => CloseDialog();

    public void play()
    {
        // A save that fails plays nothing, nor does a selection without a row.
        if (save() && m_Dict.ContainsKey(selectIndex)) m_UIMain.Player.PlayEvent(selectIndex);
    }

    public void openAddActionPanel()
    {
        // 0 means that no event is selected, so there is nothing to add an action to.
        if (selectIndex == 0) return;
        Open(m_Action_Select_Panel);
        _offered.Fill(Store.AudioAction.List, id => $"Action_{id}  {DescriptionOf(id)}");
        _offered.Propose(_actions.Chosen);
    }

    public void closeAddActionPanel() => m_Action_Select_Panel.Active = false;

    public void addNewAction()
    {
        // An event holds an action once: if a cell with this number exists, nothing is added and
        // the panel just closes.
        if (!_offered.IsEmpty && _actions[_offered.Value] == null)
        {
            AddActionCell(_offered.Value);
            _actions.Chosen = _offered.Value;
        }
        closeAddActionPanel();
    }

    public void deleteAction() => _actions.RemoveChosen();

    /// <summary>Makes the event that plays a new sound.</summary>
    public void addNewEventAtLast(int actionID)
    {
        var row = NewRow();
        row.m_action = [actionID];
        // Nothing leads out of a group again: a new sound only goes into one that was chosen for it.
        if (!_isChosen) ShowGroup(TypeDataManager.ALLTYPE);
        // NextId is the highest number plus one, so events 1, 2 and 7 give 8; gaps are not filled.
        Insert(Table.NextId, row);
    }

    protected override string LabelOf(TableAudioEvent row) => $"{row.m_ID}. {row.m_eventDepict}";

    protected override void ShowRow(TableAudioEvent? row)
    {
        m_Bus_In.Text = $"{row?.m_busFadeIn}";
        m_Bus_Out.Text = $"{row?.m_busFadeOut}";
        m_Event_Desc.Text = row?.m_eventDepict ?? "";
        _busGroup.Value = row?.m_busGroup ?? AudioMain.NotSet;
        _busReturn.Value = row?.m_busReturn ?? AudioMain.NotSet;
        // Cells of the event shown before must go first, also when no row follows.
        _actions.Clear();
        if (row == null) return;
        foreach (int action in row.m_action) AddActionCell(action);
        // An event without actions gives 0 here.
        _actions.Chosen = row.m_action.FirstOrDefault();
    }

    // The game runs the actions in this order: one may stop what the next begins.
    protected override void ReadFields(TableAudioEvent row)
    {
        row.m_busFadeIn = Number(m_Bus_In);
        row.m_busFadeOut = Number(m_Bus_Out);
        row.m_busGroup = _busGroup.Value;
        row.m_busReturn = _busReturn.Value;
        row.m_eventDepict = m_Event_Desc.Text;
        row.m_action = _actions.Ids;
    }

    /// <summary>
    /// The row has no number yet; AudioTable.Add sets it.
    /// </summary>
    protected override TableAudioEvent NewRow() => new()
    {
        m_busFadeIn = 0,
        m_busFadeOut = 0,
        m_busGroup = AudioMain.NotSet,
        m_busReturn = AudioMain.NotSet,
        m_eventDepict = "",
        m_action = [],
    };

    // No table refers to an event: code and layouts know it by its number alone.
    protected override IEnumerable<string> UsersOf(int id) => [$"whatever plays number {id} in the game"];

    private void OfferVolumes()
    {
        foreach (var choice in (IdChoice[])[_busGroup, _busReturn])
            choice.Fill(Store.AudioBus.List, id => $"Bus_{id}  {Store.AudioBus.Dict[id].m_busDepict}");
    }

    private void AddActionCell(int id)
    {
        // Kinds count from 1 but the list from 0: m_action 1 takes entry 0. A kind outside the
        // list gives an empty text, an action missing from its table gives "?".
        string kind = Store.AudioAction.Dict.TryGetValue(id, out var action)
            ? EditorAction.action_type.ElementAtOrDefault(action.m_action - 1) ?? ""
            : "?";
        Node cell = _actions.Add(id, $"{id}\t{kind}", DescriptionOf(id), () => m_UIMain.show("UIAction", id));
        cell.Get<Button>()!.Clicked = () => _actions.Chosen = id;
    }

    /// <summary>
    /// Goes from the action to its definition and takes the text there. A missing action looks up
    /// definition 0, and where no definition is found the text is empty.
    /// </summary>
    private static string DescriptionOf(int action) =>
        Store.AudioDefine.Dict.GetValueOrDefault(Store.AudioAction.Dict.GetValueOrDefault(action)?.m_defineID ?? 0)
            ?.m_defineDepict ?? "";
}
