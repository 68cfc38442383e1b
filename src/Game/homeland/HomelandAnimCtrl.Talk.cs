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

// What a pet says, in a bubble at its right or its left, and over its head the food that it dreams of.
public sealed partial class HomelandAnimCtrl
{
    private const float WishOverHead = 4;

    /// <summary>Nearer to the end of the garden than this, a bubble would leave the screen.</summary>
    private const float BubbleRoom = 135;

    /// <summary>The texts; each stands on its bubble.</summary>
    [Layout] public Label m_TalkInfo = null!;
    [Layout] public Label m_TalkInfoLeft = null!;

    /// <summary>
    /// A wish: the food and a small sign below it, over the head of whoever is hungry. It may stay for long, so it hides nobody.
    /// </summary>
    [Layout] public Node m_FeedHintText = null!;
    [Layout] public Picture m_FoodLikeTarget = null!;
    [Layout] public Label m_WishText = null!;

    /// <summary>Sentences for one moment: the end of each pet's number. What is in its list fits at any time.</summary>
    private enum Line { Fed = 56, Lifted, Landed }

    private bool _isLeft;
    private int _shownFood;

    /// <summary>Stands beside a bubble. A wish needs none.</summary>
    public bool IsSpeaking { get; private set; }

    /// <summary>Dreams of some food.</summary>
    public bool IsHungry => m_Homeland.isInSelfHome && User.lastLikeFoodPet == m_PetID && User.lastLikeFoodItem > 0;

    public HOME_ANIM_TALK_TYPE m_LastTalkType { get; private set; }

    /// <summary>Says something, or nothing any more. The garden sees to it that only one pet talks.</summary>
    public void updateAnimTalk(HOME_ANIM_TALK_TYPE type, HOME_TALK_HINT_TYPE hintType)
    {
        if (type != HOME_ANIM_TALK_TYPE.NONE) m_LastTalkType = type;
        if (type == HOME_ANIM_TALK_TYPE.FOOD && User.lastLikeFoodItem < 1) dream();
        IsSpeaking = type is HOME_ANIM_TALK_TYPE.NORMAL or HOME_ANIM_TALK_TYPE.HINT;
        if (type == HOME_ANIM_TALK_TYPE.NORMAL)
            show(sentence(m_Table.m_HomelandTalkID.ElementAtOrDefault(Global.Decor.Next(m_Table.m_HomelandTalkID.Length))));
        else if (type == HOME_ANIM_TALK_TYPE.HINT)
            show(TDictionary.SGetString(hintType == HOME_TALK_HINT_TYPE.NOT_LIKE_FOOD
                ? TEXTINFO_TYPE.HOME_TALK_HINT_NOT_LIKE
                : TEXTINFO_TYPE.HOME_TALK_HINT_FULL));
        else updateBubble();
    }

    /// <summary>Chooses the food for a lesson.</summary>
    public void customSetAnimLikeFood(int foodID)
    {
        User.lastLikeFoodItem = foodID;
        GameRecord.Singleton.SaveUser(true);
    }

    /// <summary>Says a certain sentence, unless somebody asks for food.</summary>
    public void say(string text)
    {
        if (m_Homeland.m_LastTalkAnim is { m_LastTalkType: HOME_ANIM_TALK_TYPE.FOOD }) return;
        m_Homeland.updateAnimTalk(this, HOME_ANIM_TALK_TYPE.NORMAL);
        show(text);
    }

    private void say(Line line) => say(sentence(m_PetID * 100 + (int)line));

    private static string sentence(int id) => TableDB.Singleton.PetTalkTable.Find(id)?.m_Desc ?? "";

    private void show(string text)
    {
        (m_TalkInfo.Text, m_TalkInfoLeft.Text) = (text, text);
        _isLeft = m_Homeland.countBeside(this, -1) < m_Homeland.countBeside(this, 1);
        updateBubble();
    }

    private void updateBubble()
    {
        float x = Node.LocalPosition.X;
        if (m_Homeland.m_UpperRightPos.LocalPosition.X - x < BubbleRoom) _isLeft = true;
        if (x - m_Homeland.m_LowerLeftPos.LocalPosition.X < BubbleRoom) _isLeft = false;
        m_TalkInfo.Node.Parent!.Active = IsSpeaking && !_isLeft;
        m_TalkInfoLeft.Node.Parent!.Active = IsSpeaking && _isLeft;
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

    private void updateWish()
    {
        if (IsHungry && _shownFood != User.lastLikeFoodItem)
        {
            _shownFood = User.lastLikeFoodItem;
            ItemManager.Singleton.getItemSprite(m_FoodLikeTarget, _shownFood, AVATAR_IMAGE_TYPE.SMALL);
            m_WishText.Text = TDictionary.SGetString(TEXTINFO_TYPE.PET_WANNA_EAT);
        }
        // While the buttons of the pet are open, the one that feeds it shows the food.
        bool hasMenu = m_Homeland.m_CurIndex == m_PetID;
        if (hasMenu) m_Homeland.m_Dish.Instead = IsHungry ? m_FoodLikeTarget.Frame : null;
        m_FeedHintText.Active = IsHungry && !IsHeld && !hasMenu && !m_ProcessMask.Node.Parent!.Active;
        float head = m_Table.m_PetHeight / 100 * m_role.Node.Scale.X;
        m_FeedHintText.LocalPosition = new(0, head + WishOverHead, 0);
    }
}
