/*
 * Shows and edits groups of volumes, each a row with a table of seven numbers. A volume has no
 * name in the row: its place in m_busTable alone says which bus it belongs to, and ShowRow() and
 * ReadFields() both go by the order of Volumes. Events refer to these rows, so UsersOf() and
 * Unlink() work on the event table.
 */
using ClientCore;

namespace AudioEditor;

/// <summary>The panel of volumes: how loud each of the seven buses is while a group of volumes holds.</summary>
public sealed class EditorBus : EditorPanel<TableAudioBus>
{
    [Layout]
    public TextField m_Music = null!, m_Sfx_Game = null!, m_Sfx_Music = null!, m_Sfx_Obstacle = null!,
        m_Sfx_Role = null!, m_Sfx_UI = null!, m_Sfx_Voice = null!;
    [Layout] public TextField m_Bus_Desc = null!;
    [Layout] public Node m_Bus_Add_Panel = null!;
    [Layout] public TextField m_Bus_ID = null!;

    protected override AudioTable<TableAudioBus> Table => Store.AudioBus;
    protected override (Node, TextField)? Dialog => (m_Bus_Add_Panel, m_Bus_ID);

    /// <summary>
    /// The order is that of the bus numbers in EditorDefine.bus_type: m_Music is 0, m_Sfx_Voice is
    /// 6. Another order here would give the stored volumes to other buses.
    /// </summary>
    private TextField[] Volumes => [m_Music, m_Sfx_Game, m_Sfx_Music, m_Sfx_Obstacle, m_Sfx_Role, m_Sfx_UI, m_Sfx_Voice];

    public void openAddBusPanel() => OpenDialog();
    public void closeAddBusPanel() => CloseDialog();

    protected override string LabelOf(TableAudioBus row) => $"{row.m_ID}\t{row.m_busDepict}";

    protected override void ShowRow(TableAudioBus? row)
    {
        // A bus without a volume is at full volume.
        foreach (var (bus, field) in Volumes.Index())
            field.Text = row == null ? "" : CellWriter.Text(bus < row.m_busTable.Length ? row.m_busTable[bus] : 1);
        m_Bus_Desc.Text = row?.m_busDepict ?? "";
    }

    // All volumes are read before the first is taken.
    protected override void ReadFields(TableAudioBus row)
    {
        row.m_busTable = [.. Volumes.Select(Fraction)];
        row.m_busDepict = m_Bus_Desc.Text;
    }

    protected override TableAudioBus NewRow() => new() { m_busTable = [1, 1, 1, 1, 1, 1, 1], m_busDepict = "" };

    protected override IEnumerable<string> UsersOf(int id) =>
        Store.AudioEvent.NamesWhere(row => row.m_busGroup == id || row.m_busReturn == id);

    /// <summary>
    /// An event can name the same group in both places, so each is tested by itself.
    /// </summary>
    protected override void Unlink(int id)
    {
        foreach (var row in Store.AudioEvent.Dict.Values)
        {
            if (row.m_busGroup == id) row.m_busGroup = AudioMain.NotSet;
            if (row.m_busReturn == id) row.m_busReturn = AudioMain.NotSet;
        }
    }
}
