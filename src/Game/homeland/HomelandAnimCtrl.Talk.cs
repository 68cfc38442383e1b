namespace ClientCore;

/// <summary>What a pet talks about.</summary>
public enum HOME_ANIM_TALK_TYPE
{
    NONE,
    NORMAL,
    FOOD,
    HINT,
}

/// <summary>Why a pet doesn't eat what it is offered.</summary>
public enum HOME_TALK_HINT_TYPE
{
    NONE,
    NOT_LIKE_FOOD,
    ALREADY_FULL,
}

// What a pet says, in a bubble at its right or its left, and the food that it dreams of.
public sealed partial class HomelandAnimCtrl
{
    private const float HintOverMenu = 218, HintOverHead = 140;

    /// <summary>Nearer to the end of the garden than this, a bubble would leave the screen.</summary>
    private const float BubbleRoom = 135;

    /// <summary>From here on to the right and up, the sign of a hungry pet would lie under the buttons.</summary>
    private static readonly Vector2 ButtonsAbove = new(110, -34);

    /// <summary>The texts; each stands on its bubble, with the food on the upper edge.</summary>
    [Layout] public Label m_TalkInfo = null!;
    [Layout] public Label m_TalkInfoLeft = null!;
    [Layout] public Picture m_FoodLikeTarget = null!;
    [Layout] public Picture m_FoodLikeTargetLeft = null!;

    /// <summary>Stands over the head of whoever is hungry.</summary>
    [Layout] public Node m_FeedHintText = null!;

    /// <summary>The places of some sentences in a pet's list; all others fit at any time.</summary>
    private enum Line { Fed = 6, Lifted, Landed }

    private bool talks, isLeft;

    public HOME_ANIM_TALK_TYPE m_LastTalkType { get; private set; }

    /// <summary>Says something, or nothing any more. The garden sees to it that only one pet talks.</summary>
    public void updateAnimTalk(HOME_ANIM_TALK_TYPE type, HOME_TALK_HINT_TYPE hintType)
    {
        talks = type != HOME_ANIM_TALK_TYPE.NONE;
        if (!talks)
        {
            updateBubble();
            return;
        }
        m_LastTalkType = type;
        if (type == HOME_ANIM_TALK_TYPE.FOOD && User.lastLikeFoodItem < 1) dream();
        string text = type switch
        {
            HOME_ANIM_TALK_TYPE.FOOD => TDictionary.SGetString(TEXTINFO_TYPE.PET_WANNA_EAT),
            HOME_ANIM_TALK_TYPE.HINT => TDictionary.SGetString(hintType == HOME_TALK_HINT_TYPE.NOT_LIKE_FOOD
                ? TEXTINFO_TYPE.HOME_TALK_HINT_NOT_LIKE : TEXTINFO_TYPE.HOME_TALK_HINT_FULL),
            _ => sentence(Global.Decor.Next(m_Table.m_HomelandTalkID.Length)),
        };
        show(text, type == HOME_ANIM_TALK_TYPE.FOOD ? User.lastLikeFoodItem : 0);
    }

    /// <summary>Chooses the food for a lesson.</summary>
    public void customSetAnimLikeFood(int foodID)
    {
        User.lastLikeFoodItem = foodID;
        GameRecord.Singleton.SaveUser(true);
        show(m_TalkInfo.Text, foodID);
    }

    /// <summary>Says a certain sentence, unless somebody asks for food.</summary>
    public void say(string text)
    {
        if (m_Homeland.m_LastTalkAnim is { m_LastTalkType: HOME_ANIM_TALK_TYPE.FOOD }) return;
        m_Homeland.updateAnimTalk(this, HOME_ANIM_TALK_TYPE.NORMAL);
        show(text, 0);
    }

    private void say(Line line) => say(sentence((int)line));

    private string sentence(int place)
    {
        int id = m_Table.m_HomelandTalkID.ElementAtOrDefault(place);
        return TableDB.Singleton.PetTalkTable.ContainsRow(id) ? TableDB.Singleton.PetTalkTable[id].m_Desc : "";
    }

    private void show(string text, int food)
    {
        (m_TalkInfo.Text, m_TalkInfoLeft.Text) = (text, text);
        foreach (Picture picture in (ReadOnlySpan<Picture>)[m_FoodLikeTarget, m_FoodLikeTargetLeft])
        {
            picture.Node.Active = food > 0;
            if (food > 0) ItemManager.Singleton.getItemSprite(picture, food, AVATAR_IMAGE_TYPE.SMALL);
        }
        // A wish may stay for long: it hides as few faces as it can.
        isLeft = m_Homeland.countBeside(this, -1) < m_Homeland.countBeside(this, 1);
        updateBubble();
    }

    private void updateBubble()
    {
        float x = Node.LocalPosition.X;
        if (m_Homeland.m_UpperRightPos.LocalPosition.X - x < BubbleRoom) isLeft = true;
        if (x - m_Homeland.m_LowerLeftPos.LocalPosition.X < BubbleRoom) isLeft = false;
        m_TalkInfo.Node.Parent!.Active = talks && !isLeft;
        m_TalkInfoLeft.Node.Parent!.Active = talks && isLeft;
    }

    // Favourites come more often.
    private void dream()
    {
        if (m_Table.m_LikeItemsWeight.Sum() == 0) return;
        User.lastLikeFoodItem = m_Table.m_LikeItems[ToolsFunctions.Draw(m_Table.m_LikeItemsWeight)];
        User.lastLikeFoodPet = m_PetID;
        User.lastLikeFoodTime = SystemTime.Singleton.ServerTime;
        GameRecord.Singleton.SaveUser(true);
    }

    private void updateHint()
    {
        m_FeedHintText.Active = m_Homeland.isInSelfHome && User.lastLikeFoodPet == m_PetID && !IsHeld
            && !m_ProcessMask.Node.Parent!.Active;
        float height = m_Homeland.m_CurIndex == m_PetID ? HintOverMenu : HintOverHead;
        if (m_FeedHintText.Active) m_FeedHintText.LocalPosition = new(-besideButtons(), height, 0);
    }

    // In the far corner the buttons of the garden hang over a pet's head: its sign moves aside.
    private float besideButtons()
    {
        (float right, float far) = (Node.LocalPosition.X - ButtonsAbove.X, Node.LocalPosition.Y - ButtonsAbove.Y);
        return Math.Max(0, right) * Math.Clamp(far / 20, 0, 1);
    }
}
