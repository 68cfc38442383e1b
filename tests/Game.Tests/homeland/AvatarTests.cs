/*
 * Tests the faces of players: how UIAvatarManager draws a face and its ring into a picture, and
 * which faces a player can have. Image makes a new picture of 80 by 80 under the present window,
 * which the manager then fills and, for the small kind, resizes.
 */
namespace GameTests;

public class AvatarTests : WindowStage
{
    private static Picture Image()
    {
        var image = new Node("head", WindowRoot.current!.Node).Add<Picture>();
        image.Rect.Size = new(80);
        return image;
    }

    /// <summary>
    /// The size scales the ring and its lift, not the face. MIDDLE: 84 * 0.95 = 79.8 and 2.7 * 0.95
    /// = 2.565. BIG: 128 * 0.72 = 92.16 and 8 * 0.72 = 5.76.
    /// </summary>
    [Theory]
    [InlineData(AVATAR_IMAGE_TYPE.SMALL, 1f, 56, 64, 2.7f)]
    [InlineData(AVATAR_IMAGE_TYPE.MIDDLE, 0.95f, 80, 79.8f, 2.565f)]
    [InlineData(AVATAR_IMAGE_TYPE.BIG, 0.72f, 80, 92.16f, 5.76f)]
    public void A_ring_is_made_once_and_fits(AVATAR_IMAGE_TYPE type, float size, float head, float ring, float lift)
    {
        Picture image = Image();
        UIAvatarManager.Singleton.GetAvatarByID(image, 10, type, size);
        // The second call on the same picture has to change the face and use the ring that is
        // there, or there would be two children.
        UIAvatarManager.Singleton.GetAvatarByID(image, 9, type, size);
        Assert.EndsWith("avatar_panda", image.Frame!.Name);
        Assert.Equal(head, image.Rect.Size.X);
        Node flame = Assert.Single(image.Node.Children);
        Assert.Equal(ring, flame.Rect!.Size.X, 2);
        Assert.Equal(lift, flame.LocalPosition.Y, 3);
    }

    [Fact]
    public void Without_a_size_only_a_ring_that_is_there_is_drawn()
    {
        Picture image = Image();
        UIAvatarManager.Singleton.GetAvatarByID(image, 9, AVATAR_IMAGE_TYPE.MIDDLE, 0);
        Assert.Empty(image.Node.Children);
    }

    [Fact]
    public void A_player_has_the_simple_faces_and_those_of_the_pets_and_keeps_the_chosen_one()
    {
        GameRecord.Pets.obtainPet(13);
        // 21 is not among the faces 1, 2 and 13, so the first call picks one of them and stores
        // it. The nine calls that follow must not pick again.
        GameRecord.User.headWithPetID = 21;
        UIAvatarManager.Singleton.GetUserAvatar(Image(), AVATAR_IMAGE_TYPE.BIG);
        Assert.Equal([1, 2, 13], GameRecord.User.obtainAvatarID);
        int chosen = GameRecord.User.headWithPetID;
        Assert.Contains(chosen, GameRecord.User.obtainAvatarID);
        for (int i = 0; i < 9; i++) UIAvatarManager.Singleton.GetUserAvatar(Image(), AVATAR_IMAGE_TYPE.BIG);
        Assert.Equal(chosen, GameRecord.User.headWithPetID);

        // A friend who comes later brings his face, too.
        GameRecord.Pets.obtainPet(9);
        Assert.Equal([1, 2, 13, 9], UIAvatarManager.Singleton.Faces());
    }
}
