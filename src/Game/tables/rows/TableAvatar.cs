/*
 * Holds one avatar: its picture, then a frame picture and a size for small, middle and big.
 * MapData takes the cells by position, so its calls must keep the column order of the file, with
 * each size right after its picture.
 */
namespace ClientCore;

/// <summary>A picture for the player, with its frame in three sizes.</summary>
public sealed class TableAvatar : TableInterface
{
    public int m_ID;
    public string m_Name;
    public int m_Type;
    [Picture] public string m_UserAvatar;
    [Picture] public string m_UserAvatarFlameSmall;
    /// <summary>
    /// A cell such as "120|80" becomes two numbers, but an empty cell becomes an empty array.
    /// </summary>
    [Numbers(2)] public int[] m_UserAvatarFlameSmallSize;
    [Picture] public string m_UserAvatarFlameMiddle;
    [Numbers(2)] public int[] m_UserAvatarFlameMiddleSize;
    [Picture] public string m_UserAvatarFlameBig;
    [Numbers(2)] public int[] m_UserAvatarFlameBigSize;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_Name);
        s.Parse(ref m_Type);
        s.Parse(ref m_UserAvatar);
        s.Parse(ref m_UserAvatarFlameSmall);
        s.Parse(ref m_UserAvatarFlameSmallSize);
        s.Parse(ref m_UserAvatarFlameMiddle);
        s.Parse(ref m_UserAvatarFlameMiddleSize);
        s.Parse(ref m_UserAvatarFlameBig);
        s.Parse(ref m_UserAvatarFlameBigSize);
    }
}
