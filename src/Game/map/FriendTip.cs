using vorlat.messages;

namespace ClientCore;

/// <summary>A friend who has come to a level. A tap lets his name and stars slide out from behind the portrait.</summary>
public sealed class FriendTip : Component
{
    private const int Left = 1;
    private const float Pause = 0.1f, Seconds = 0.2f;

    /// <summary>A name that is out lies above the player's marker.</summary>
    private static readonly DrawOrder Out = DrawOrder.Default(1);

    [Layout] public Picture avatar = null!;

    /// <summary>What slides out to the right and to the left, each behind its mask.</summary>
    [Layout] public Node[] masks = [];
    [Layout] public Node[] contents = [];
    [Layout] public Label[] names = [];
    [Layout] public Label[] counts = [];

    private BigMap _map = null!;
    private int _side;

    /// <summary>Where the friend has come to.</summary>
    public int Level { get; private set; }

    /// <param name="opensLeft">There is no room for the name on the right.</param>
    public void Show(BigMap map, SCOtherPlayerData friend, bool opensLeft)
    {
        (_map, _side, Level) = (map, opensLeft ? Left : 0, friend.currentLevel);
        UIAvatarManager.Singleton.GetAvatarByID(avatar, friend.headId, AVATAR_IMAGE_TYPE.MIDDLE, 0);
        names[_side].Text = ToolsFunctions.GetUserName(friend.userName, friend.userId);
        counts[_side].Text = $"{friend.levelStars}";
        if (map.OpenTip == this) map.OpenTip = null;
        Node.Order = null;
        foreach (Node mask in masks) mask.Active = false;
        foreach (Node content in contents)
        {
            Tween.Cancel(content);
            content.Rect!.Offset = default;
        }
    }

    /// <summary>One at a time is open.</summary>
    public void OnClick()
    {
        if (!Pointer.TakeTap()) return;
        FriendTip? old = _map.OpenTip;
        if (old.Exists()) old.Slide(false);
        _map.OpenTip = old == this ? null : this;
        if (old != this) Slide(true);
    }

    private void Slide(bool open)
    {
        Node content = contents[_side];
        Tween.Cancel(content);
        if (open)
        {
            masks[_side].Active = true;
            Node.Order = Out;
        }
        float way = open ? (_side == Left ? -1 : 1) * content.Rect!.Extent.X : 0;
        Tween slide = Tween.Value(content, content.Rect!.Offset.X, way, Seconds, x => content.Rect.Offset = new(x, 0),
            Ease.OutQuad, open ? Pause : 0);
        if (open) return;
        slide.Then(() =>
        {
            masks[_side].Active = false;
            Node.Order = null;
        });
    }
}
