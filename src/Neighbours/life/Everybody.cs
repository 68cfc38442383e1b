namespace Neighbours;

/// <summary>Everybody who lives along the road.</summary>
internal static class Everybody
{
    /// <summary>Pip, who stays a friend whatever happens.</summary>
    public const int Pip = 1;

    private const int FirstFriends = 3;

    public static IEnumerable<TableRobot> All => TableDB.Singleton.RobotTable.Rows;

    extension(TableRobot neighbour)
    {
        /// <summary>A friend from the first start.</summary>
        public bool IsOldFriend => neighbour.m_ID <= FirstFriends;

        /// <summary>He lives in one of the special homes, with a host of its own.</summary>
        public bool IsSpecial => neighbour.m_ID is >= 11 and <= 19;

        /// <summary>The minutes until he does what he was asked for.</summary>
        public int Delay => neighbour.m_Trait switch { 1 => 2, 2 => 300, 3 => 60, 4 => 5, 5 => 120, _ => 15 };
    }
}
