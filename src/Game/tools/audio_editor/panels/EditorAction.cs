/*
 * Shows and edits one action: its kind, its delay and the sound it works on. ShowRow() puts a row
 * into the fields and ReadFields() takes them back; both rely on the choices that initDict() makes
 * before it calls the base. A sound is picked in a panel of its own, where openSelectDefinePanel()
 * offers the sounds and updateDefine() takes one and saves. The links to events stand in the
 * events, so UsersOf(), ShowRow() and Unlink() all search the event table for the number of the
 * action.
 */
using ClientCore;

namespace AudioEditor;

/// <summary>The panel of actions: what an event does with a sound, and when.</summary>
public sealed class EditorAction : EditorPanel<TableAudioAction>
{
    /// <summary>What an action does, by its number less one.</summary>
    public static readonly string[] action_type = ["play", "pause", "return", "stop"];

    [Layout] public DropDown m_Action_Type = null!;
    [Layout] public TextField m_Delay = null!, m_Define_ID = null!, m_Define_Desc = null!;
    [Layout] public Node m_Event_Content = null!;
    [Layout] public Node m_Define_Select_Panel = null!;
    [Layout] public DropDown m_Define_DropDown = null!;
    [Layout] public TextField m_Define_Search = null!;
    [Layout] public Node m_Action_Add_Panel = null!;
    [Layout] public TextField m_Action_ID = null!;

    private SubList _events = null!;
    private IdChoice _kind = null!, _defines = null!;

    protected override AudioTable<TableAudioAction> Table => Store.AudioAction;
    protected override (Node, TextField)? Dialog => (m_Action_Add_Panel, m_Action_ID);

    public override void initDict()
    {
        _events = new(m_Event_Content, "Event_");
        _defines = new(m_Define_DropDown, search: m_Define_Search);
        _kind = new(m_Action_Type);
        // The choice holds 1 to 4 while the array counts from 0: value 3 reads action_type[2],
        // which is "return".
        _kind.Fill(Enumerable.Range(1, action_type.Length), id => action_type[id - 1]);
        base.initDict();
    }

    public void openAddActionPanel() => OpenDialog();
    public void closeAddActionPanel() => CloseDialog();

    public void openSelectDefinePanel()
    {
        if (selectIndex == 0) return;
        Open(m_Define_Select_Panel);
        _defines.Fill(Store.AudioDefine.List, id => $"Define_{id}\t{Store.AudioDefine.Dict[id].m_defineDepict}");
        _defines.Propose(Number(m_Define_ID));
    }

    public void closeSelectDefinePanel() => m_Define_Select_Panel.Active = false;

    /// <summary>Takes the chosen sound.</summary>
    public void updateDefine()
    {
        if (_defines.IsEmpty)
        {
            HintOf(m_Define_Select_Panel).Text =
                Store.AudioDefine.List.Count == 0 ? "暂无定义请前往编辑  There are no sounds yet" : "No sound is called that";
            return;
        }
        if (_defines.Value == m_Dict[selectIndex].m_defineID) return;
        // ReadFields() gets the sound from this text, not from the drop-down, so it has to be
        // written before save().
        m_Define_ID.Text = $"{_defines.Value}";
        m_Define_Desc.Text = DescriptionOf(_defines.Value);
        closeSelectDefinePanel();
        save();
    }

    public void onDefineEditClick()
    {
        if (m_Dict.TryGetValue(selectIndex, out var row) && row.m_defineID > 0) m_UIMain.show("UIDefine", row.m_defineID);
    }

    /// <summary>Makes the action, and the event, that play a new sound.</summary>
    public void addNewActionAtLast(int defineID)
    {
        // The number is taken first because the event needs it, too.
        // EditorDefine.addNewDefineAtLast() calls this with the sound that it has just inserted,
        // so one new file brings a sound, an action and an event.
        int id = Table.NextId;
        var row = NewRow();
        row.m_defineID = defineID;
        Insert(id, row);
        m_UIMain.m_EditorEvent.addNewEventAtLast(id);
    }

    protected override string LabelOf(TableAudioAction row) =>
        row.m_defineID < 1 ? $"{row.m_ID}" : $"{row.m_ID}\t{DescriptionOf(row.m_defineID)}";

    /// <summary>
    /// Without a row the texts become empty, because a null in an interpolated string writes
    /// nothing, and the kind falls back to 1.
    /// </summary>
    protected override void ShowRow(TableAudioAction? row)
    {
        m_Delay.Text = $"{row?.m_delay}";
        m_Define_ID.Text = $"{row?.m_defineID}";
        m_Define_Desc.Text = DescriptionOf(row?.m_defineID ?? 0);
        _kind.Value = row?.m_action ?? 1;
        _events.Clear();
        foreach (var user in row == null ? [] : Store.AudioEvent.Where(user => user.m_action.Contains(row.m_ID)))
            _events.Add(user.m_ID, $"Event_{user.m_ID}", user.m_eventDepict, () => m_UIMain.show("UIEvent", user.m_ID));
    }

    protected override void ReadFields(TableAudioAction row)
    {
        row.m_action = _kind.Value;
        row.m_delay = Number(m_Delay);
        row.m_defineID = Number(m_Define_ID);
    }

    protected override TableAudioAction NewRow() => new() { m_action = 1, m_delay = 0, m_defineID = 0 };

    protected override IEnumerable<string> UsersOf(int id) => Store.AudioEvent.NamesWhere(row => row.m_action.Contains(id));

    /// <summary>
    /// Each event gets a new array without the number, which drops repeats as well: [3, 5, 3]
    /// without 3 becomes [5].
    /// </summary>
    protected override void Unlink(int id)
    {
        foreach (var row in Store.AudioEvent.Dict.Values) row.m_action = [.. row.m_action.Where(action => action != id)];
    }

    /// <summary>
    /// A number without a sound, such as 0, gives an empty text, so an action that lost its sound
    /// can still be shown.
    /// </summary>
    private static string DescriptionOf(int define) => Store.AudioDefine.Dict.GetValueOrDefault(define)?.m_defineDepict ?? "";
}
