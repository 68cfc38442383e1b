/*
 * Draws one row of the achievement list and hands out its award. The panel's fill calls Show,
 * which keeps the deed that onGetAwardClick later claims; progress and status both come from
 * Achievements. After a claim the panel fills its list again, so the row can move on to the next
 * tier.
 */
namespace ClientCore;

/// <summary>One deed: how far the player is, and its award.</summary>
public sealed class GameAchievementItem : Component
{
    private const float LeastLength = 30, FullLength = 308;

    [Layout]
    public Label m_NameText = null!, m_DescText = null!, m_ItemCount = null!, m_ProcessText = null!,
        m_BtnDescText = null!;

    /// <summary>The award, on the colour of its tier, with the medal of the tier.</summary>
    [Layout] public Picture m_ItemImage = null!, m_TopLevelImage = null!, m_LevelImage = null!;
    [Layout] public Picture m_BtnImage = null!;
    [Layout] public Button m_BtnComponent = null!;
    [Layout] public PressScale m_BtnScale = null!;
    [Layout] public Rect m_ProcessRect = null!;

    private GameAchievementPanel _panel = null!;
    private TableAchievement _deed = null!;

    public void Show(GameAchievementPanel panel, TableAchievement deed)
    {
        (_panel, _deed) = (panel, deed);
        (m_NameText.Text, m_DescText.Text) = (deed.m_Name, deed.m_Desc);
        AwardUtils.showAwardImageAndNum(deed.m_AwardID, [m_ItemImage], [m_ItemCount]);
        m_LevelImage.Frame = RTexture.LoadSprite($"7task_tip_jb_0{deed.m_Level}");
        m_TopLevelImage.Frame = RTexture.LoadSprite($"task_tasktop_0{deed.m_Level}");

        int progress = Achievements.ProgressOf(deed);
        m_ProcessText.Text = $"{progress}/{deed.m_Target}";
        // ProgressOf stops at the target, so the bar ends at 308: 5 of 10 gives 30 + 278 * 0.5 =
        // 169. Without the cast, whole-number division would keep it at 30 until the target.
        float length = float.Lerp(LeastLength, FullLength, (float)progress / deed.m_Target);
        m_ProcessRect.Size = m_ProcessRect.Size with { X = length };
        // At zero the bar would still be 30 long, so it is hidden.
        m_ProcessRect.Node.Active = progress > 0;

        ACHIEVEMENT_STATUS_TYPE status = Achievements.StatusOf(deed);
        bool canTake = status == ACHIEVEMENT_STATUS_TYPE.FINISHED;
        // Only a last tier, with m_NextID -1, gets here with its award taken; TierOf steps past
        // the others.
        m_BtnComponent.Node.Active = status != ACHIEVEMENT_STATUS_TYPE.GET_AWARD;
        m_BtnComponent.Enabled = m_BtnScale.Enabled = canTake;
        m_BtnImage.Frame = RTexture.LoadSprite(canTake ? "btn_upgrade_friends" : "7task_btn_unused");
        m_BtnDescText.Text = TDictionary.SGetString(TEXTINFO_TYPE.RECEIVE);
    }

    public void onGetAwardClick()
    {
        // Once the id is in achieveHaveGetAward, another tap ends here.
        if (Achievements.StatusOf(_deed) != ACHIEVEMENT_STATUS_TYPE.FINISHED) return;
        Melting.Begin();
        // The present takes off from the button: in the place of its picture stands that of the next deed.
        if (!Claim.Take(GIVE_AWARD_ORIGIN_TYPE.ACHIEVEMENT, _deed.m_AwardID,
            () => GameRecord.User.achieveHaveGetAward.Add(_deed.m_ID), _panel, m_BtnComponent.Node))
            return;
        // Comes before the refill, which can give this row another _deed.
        GameStats.buttonClick(GameStatsButton.Achievement_Click, $"{_deed.m_ID}");
        _panel.updateAchieveInfo();
    }
}
