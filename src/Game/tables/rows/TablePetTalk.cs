/*
 * Gives the words for the ids in a pet's m_TalkID and m_HomelandTalkID.
 */
namespace ClientCore;

/// <summary>Something that an animal says.</summary>
public sealed class TablePetTalk : TableInterface
{
    public int m_ID;
    public string m_Desc;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Desc);
    }
}
