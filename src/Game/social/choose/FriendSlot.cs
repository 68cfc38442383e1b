using vorlat.messages;

namespace ClientCore;

/// <summary>Somebody to choose: a tap ticks him, another takes the tick away.</summary>
public sealed class FriendSlot : Component
{
    private const float Swell = 1.06f, Seconds = 0.12f;

    [Layout] public Picture imgHead = null!;
    [Layout] public Label txtUserName = null!;
    [Layout] public Label? txtLevel;
    [Layout] public Node goCheck = null!;

    private FriendChoicePanel _panel = null!;

    public ApplyData Person { get; private set; } = null!;
    public bool IsChosen { get => goCheck.Active; set => goCheck.Active = value; }

    public void Show(FriendChoicePanel panel, ApplyData person)
    {
        (_panel, Person, Node.Active, IsChosen) = (panel, person, true, false);
        UIAvatarManager.Singleton.ShowPerson(imgHead, person.headID);
        txtUserName.Text = ToolsFunctions.GetUserName(person.userName, person.userId);
        txtLevel?.Text = TDictionary.SGetString(TEXTINFO_TYPE.FRIEND_LEVEL, [person.level]);
    }

    public void OnButtonClick()
    {
        if (!Pointer.TakeTap() || !_panel.Toggle(this)) return;
        // The slot itself gives way under a finger, which may come down again meanwhile.
        Tween.Cancel(imgHead.Node);
        imgHead.Node.Scale = new(Swell, Swell, 1);
        Tween.Scale(imgHead.Node, Vector3.One, Seconds);
    }
}
