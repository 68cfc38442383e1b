namespace ClientCore;

/// <summary>A row of faces.</summary>
public sealed class SettingHeadSelectItem : Content
{
    [Layout] public SettingHead[] settingHead = [];

    /// <summary>The empty places, while somebody is still to come.</summary>
    [Layout] public Node waiting = null!;

    public void Show(SettingHeadSelectPanel panel, int[] avatars)
    {
        waiting.Active = panel.more.Active;
        for (int i = 0; i < settingHead.Length; i++)
        {
            settingHead[i].Node.Active = i < avatars.Length;
            if (i < avatars.Length) settingHead[i].Init(panel, avatars[i]);
        }
    }
}

/// <summary>One face to choose; the one that is worn has a golden frame.</summary>
public sealed class SettingHead : Component
{
    private const float Nod = 0.1f;

    [Layout] public Picture imageHead = null!;

    /// <summary>The frame of a face that is not worn.</summary>
    [Layout] public Node checkObj = null!;

    private SettingHeadSelectPanel _panel = null!;
    private int _petID;

    public void Init(SettingHeadSelectPanel panel, int petID)
    {
        (_panel, _petID) = (panel, petID);
        UIAvatarManager.Singleton.GetAvatarByID(imageHead, petID, AVATAR_IMAGE_TYPE.BIG);
        showChoice(petID == GameRecord.User.headWithPetID);
    }

    /// <summary>The face nods before the window goes: the first that is tapped counts.</summary>
    public void OnOKClick()
    {
        foreach (SettingHead face in _panel.Node.GetAll<SettingHead>()) face.showChoice(face == this);
        Pointer.Lock(this, 2 * Nod);
        Tween.Scale(imageHead.Node, new(1.1f, 1.1f, 1), Nod).Loop(1, thereAndBack: true).Then(() => _panel.Choose(_petID));
    }

    private void showChoice(bool isWorn) => (checkObj.Active, Node.Find("Image")!.Active) = (!isWorn, isWorn);
}
