/*
 * Edits the length of a pause, which is stored twice: in its own row and as m_globalDepict in
 * every definition whose m_global names that row. ReadFields and Unlink therefore write to the
 * definitions as well, to keep both in step.
 */
using ClientCore;

namespace AudioEditor;

/// <summary>The panel of pauses: how long a sound keeps itself from beginning again.</summary>
public sealed class EditorGlobal : EditorPanel<TableAudioGlobal>
{
    [Layout] public TextField m_Time = null!;
    [Layout] public Node m_Global_Add_Panel = null!;
    [Layout] public TextField m_Global_ID = null!;

    protected override AudioTable<TableAudioGlobal> Table => Store.AudioGlobal;
    protected override (Node, TextField)? Dialog => (m_Global_Add_Panel, m_Global_ID);

    public void openAddGlobalPanel() => OpenDialog();
    public void closeAddGlobalPanel() => CloseDialog();

    protected override string LabelOf(TableAudioGlobal row) => NameOf(row.m_ID);

    protected override void ShowRow(TableAudioGlobal? row) => m_Time.Text = $"{row?.m_Millisecond}";

    // The sounds that keep the pause name its length, too.
    protected override void ReadFields(TableAudioGlobal row)
    {
        int pause = Number(m_Time);
        // An unchanged length leaves the definitions untouched. If pause 3 goes from 200 to 500,
        // each definition with m_global 3 gets 500.
        if (pause == row.m_Millisecond) return;
        row.m_Millisecond = pause;
        foreach (var define in Store.AudioDefine.Where(define => define.m_global == row.m_ID))
            define.m_globalDepict = pause;
    }

    protected override TableAudioGlobal NewRow() => new() { m_Millisecond = 0 };

    protected override IEnumerable<string> UsersOf(int id) => Store.AudioDefine.NamesWhere(define => define.m_global == id);

    protected override void Unlink(int id)
    {
        // Both fields are reset together, or a definition would keep the length of a pause that it
        // no longer names.
        foreach (var define in Store.AudioDefine.Where(define => define.m_global == id))
            define.m_global = define.m_globalDepict = AudioMain.NotSet;
    }
}
