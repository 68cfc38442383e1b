namespace Neighbours;

/// <summary>
/// What happens while time passes. Nothing runs by itself: whoever asks for friends or letters makes everybody catch up.
/// </summary>
internal sealed class Life(Village village)
{
    private const int MostDays = 60;
    private const int DaysOfGuests = 7;

    public void Go(Player player)
    {
        int day = village.Time.Day, lived = (int)village.Book.Number("select lived from player where id = $0", player.Id);
        if (day > lived)
        {
            int likes = Guests(player) * Math.Min(day - lived, DaysOfGuests);
            village.Book.Write("update player set lived = $1, likes = likes + $2 where id = $0", player.Id, day, likes);
            village.Road.Walk(player, Math.Max(lived, day - MostDays), day);
        }
        village.Road.KeepCompany(player);
        village.Post.ForgetOpenGates(player);
        if (day > lived) village.Scores.Replay(player);
        village.Promises.Keep(player);
        village.Occasions.Write(player);
    }

    /// <summary>The hearts in a neighbour's garden, the player's own among them.</summary>
    public int Likes(Player player, TableRobot neighbour)
    {
        double taste = neighbour.m_ID == Everybody.Pip ? 2 : Chance.Of(neighbour.m_ID);
        int days = Math.Max(0, village.Time.Day - VillageTime.DayOf(player.Born * 1000L));
        return (int)(12 + 60 * taste + days * (0.5 + 2 * taste)) +
            (int)village.Book.Number("select count(*) from heart where player = $0 and home = $1", player.Id, neighbour.UserID);
    }

    // A home that is looked after is liked: by one guest a day for every two pets in the yard and every two rooms.
    private static int Guests(Player player) =>
        (player.Record.petList.Count(pet => pet.isPlay == 1) + player.User.homelandLevel) / 2;
}
