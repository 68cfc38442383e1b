namespace ClientCore;

// Who talks, and when: one pet at a time. A wish for food stays until it is fulfilled, or for half an hour.
public sealed partial class GameHomeland
{
    private const int TalkTime = 5, Forever = -1;
    private const long WishTime = 30 * 60 * 1000;

    private int _lastUpdateTalkTime, _talkTime = Forever;

    /// <summary>The pet that talks.</summary>
    public HomelandAnimCtrl? m_LastTalkAnim { get; private set; }

    /// <summary>Seconds until somebody else talks; below 0 nobody does.</summary>
    public int m_UpdateTalkTime
    {
        get => _talkTime;
        set => (_talkTime, _lastUpdateTalkTime) = (value, SystemTime.Singleton.ServerTimeSecond);
    }

    private static bool HasWish => User.lastLikeFoodPet > 0 && User.lastLikeFoodItem > 0;
    private static long WishAge => SystemTime.Singleton.ServerTime - User.lastLikeFoodTime;

    /// <summary>Lets a pet talk in place of the one before.</summary>
    public void updateAnimTalk(HomelandAnimCtrl ctrl, HOME_ANIM_TALK_TYPE type,
        HOME_TALK_HINT_TYPE hintType = HOME_TALK_HINT_TYPE.NONE)
    {
        silence();
        if (type != HOME_ANIM_TALK_TYPE.NONE) m_LastTalkAnim = ctrl;
        ctrl.updateAnimTalk(type, hintType);
        m_UpdateTalkTime = type == HOME_ANIM_TALK_TYPE.FOOD ? Forever : TalkTime;
    }

    /// <summary>Chooses who talks next. While presents are left for today and nobody has a wish, it wishes for food.</summary>
    public void updateAnimTalk()
    {
        HomelandAnimCtrl[] pets = [.. m_AnimDict.Values.Where(pet => pet != m_LastPickAnim)];
        if (pets.Length > 1) pets = [.. pets.Where(pet => pet != m_LastTalkAnim)];
        if (pets.Length == 0)
        {
            silence();
            return;
        }
        HomelandAnimCtrl next = pets[Global.Decor.Next(pets.Length)];
        bool isHungry = HasWish
            ? next.m_PetID == User.lastLikeFoodPet && next.m_LastTalkType != HOME_ANIM_TALK_TYPE.FOOD
            : LeftCollectTime > 0;
        updateAnimTalk(next, isHungry ? HOME_ANIM_TALK_TYPE.FOOD : HOME_ANIM_TALK_TYPE.NORMAL);
    }

    private void initAnimTalk()
    {
        silence();
        m_UpdateTalkTime = Forever;
        if (!isInSelfHome) return;
        if (HasWish && WishAge < WishTime && m_AnimDict.TryGetValue(User.lastLikeFoodPet, out HomelandAnimCtrl? hungry))
        {
            updateAnimTalk(hungry, HOME_ANIM_TALK_TYPE.FOOD);
            return;
        }
        forgetWish();
        updateAnimTalk();
    }

    private void talkOn()
    {
        bool isOver = m_UpdateTalkTime >= 0 && SystemTime.Singleton.ServerTimeSecond - _lastUpdateTalkTime >= m_UpdateTalkTime;
        if (!isInSelfHome)
        {
            if (isOver) silence();
        }
        // What a lesson speaks of stays so, however long the player is away, and nobody else speaks meanwhile.
        else if (TutorialMain.Shown is not null) return;
        else if (m_AnimDict.Count > 0 && LeftCollectTime > 0 && WishAge >= WishTime)
        {
            User.lastLikeFoodTime = SystemTime.Singleton.ServerTime;
            forgetWish();
            updateAnimTalk();
        }
        else if (isOver) updateAnimTalk();
    }

    private void silence()
    {
        m_LastTalkAnim?.updateAnimTalk(HOME_ANIM_TALK_TYPE.NONE, HOME_TALK_HINT_TYPE.NONE);
        m_LastTalkAnim = null;
        m_UpdateTalkTime = Forever;
    }

    private static void forgetWish()
    {
        (User.lastLikeFoodPet, User.lastLikeFoodItem) = (0, 0);
        GameRecord.Singleton.SaveUser(true);
    }
}
