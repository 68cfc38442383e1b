using vorlat.messages;

namespace ClientCore;

/// <summary>A friend on the way; his name slides out beside the portrait.</summary>
public sealed class FriendInvitationElement : Content
{
    private const float AvatarSize = 0.65f, Gap = 5;
    private const string Others = "……";

    [Layout] public Rect rectTransform = null!;

    /// <summary>Cuts off what has not slid out yet.</summary>
    [Layout] public Rect layoutElement = null!;
    [Layout] public Picture imgHead = null!;
    [Layout] public Label txtLevel = null!;
    [Layout] public Label txtName = null!;

    /// <param name="isRest">Stands for all who found no place in the pile.</param>
    public void Show(SingleBindingData friend, bool isOnTheRight, bool isRest)
    {
        UIAvatarManager.Singleton.GetAvatarByID(imgHead, friend.headID, AVATAR_IMAGE_TYPE.SMALL, AvatarSize);
        txtLevel.Text = TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_LEVEL, [friend.level]);
        txtName.Text = isRest ? Others : ToolsFunctions.GetUserName(friend.userName, friend.userID);
        imgHead.Node.Alpha = isRest ? 0 : 1;
        if (isOnTheRight) imgHead.Node.SetFirst();
        else imgHead.Node.SetLast();
        rectTransform.AnchorMin = rectTransform.AnchorMax = rectTransform.Pivot = new(isOnTheRight ? 0 : 1, 0.5f);
    }

    public void Slide(float share) =>
        layoutElement.Size = layoutElement.Size with { X = share * (txtName.Node.Rect!.Extent.X + Gap) };
}
