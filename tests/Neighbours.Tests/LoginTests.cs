namespace NeighboursTests;

public class LoginTests : VillageTest
{
    [Fact]
    public void A_new_player_has_a_number_three_friends_and_letters()
    {
        Login();
        Assert.True(GameRecord.User.userID > 0);
        Assert.Equal(["Pip", "Nora Wren", "Otto Bunn"], Scene.Singleton.FriendsData.FriendsData.Select(friend => friend.userName));
        Assert.InRange(Scene.Singleton.MailsData.mailCount, 1, 5);
        Assert.True(Door!.IsClosed);
    }
}
