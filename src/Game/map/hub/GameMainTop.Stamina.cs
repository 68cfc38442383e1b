namespace ClientCore;

// Hearts: how many, when the next one comes, and those that fly in from a level.
public sealed partial class GameMainTop
{
    private const float CountTime = 0.3f;

    [Layout] public Label m_StaminaCount = null!;

    /// <summary>The time to the next heart, or for which hearts are without end.</summary>
    [Layout] public Label m_StaminaTime = null!;
    [Layout] public Picture m_StaminaImage = null!;

    /// <summary>The heart that flies in, with its number; the text that is copied when it has arrived.</summary>
    [Layout] public Node m_StaminaAnimImage = null!;
    [Layout] public Label m_StaminaAddCount = null!;

    /// <summary>The number that is shown, or rolled to.</summary>
    private int _hearts;

    public void onBtnAddHeartClick() => StaminaRechargeMain.Open(this);

    // What a level has just given is not counted until it has flown in.
    private void updateStamina(float seconds)
    {
        int counted = User.stamina - LevelManager.Singleton.m_AwardStamina;
        if (counted != _hearts || seconds == 0) UITweenNumber.Begin(m_StaminaCount, seconds, _hearts = counted, "");
        m_StaminaCount.Node.Active = !User.isStaminaUnlimited;
        m_StaminaImage.Frame = RTexture.LoadSprite(User.isStaminaUnlimited ? "result_hesrt_1" : "levelselect_top_heart");
    }

    private void updateTime()
    {
        // Hearts without end come to their end without a change of the record.
        if (m_StaminaCount.Node.Active == User.isStaminaUnlimited) updateStamina(0);
        if (User.isStaminaUnlimited)
        {
            int left = User.unlimitedStamina - SystemTime.Singleton.ServerTimeSecond;
            m_StaminaTime.Text = SystemTime.GetTimeMinFormat(left >= 3600 ? left / 60 : left);
        }
        else if (_hearts >= TableGameConfig.Row.m_MaxStamina)
            m_StaminaTime.Text = TDictionary.SGetString(TEXTINFO_TYPE.STAMINA_IS_MAX2);
        else if (Stamina.Singleton.Timer is { TimeSpacing: > 0 } timer)
        {
            long since = SystemTime.Singleton.ServerTime - timer.TimeLast, spacing = timer.TimeSpacing;
            m_StaminaTime.Text = SystemTime.GetTimeMinFormat((int)((spacing - since % spacing) / 1000));
        }
    }

    /// <summary>Lets the hearts that a level gave jump off its button and fly to the others.</summary>
    private void showGetStaminaAnim(Node? button)
    {
        int award = LevelManager.Singleton.m_AwardStamina;
        Node heart = m_StaminaAnimImage;
        if (button != null) heart.Position = button.Position;
        if (heart.GetBelow<Label>() is { } count) count.Text = award.ToString();
        heart.Active = true;
        Tween.MoveLocalX(heart, heart.LocalPosition.X + (heart.LocalPosition.X > 0 ? -100 : 100), 0.3f);
        Tween.MoveLocalY(heart, heart.LocalPosition.Y + 50, 0.15f, Ease.OutQuad).Loop(1, thereAndBack: true);
        Tween.MoveLocal(heart, m_StaminaImage.Node.LocalPosition, 0.5f, Ease.OutQuad, 1).Then(() =>
        {
            AudioMain.Singleton.eventInit(Sounds.Heart);
            heart.Active = false;
            addHearts(award);
        });
    }

    private void addHearts(int award)
    {
        LevelManager.Singleton.m_AwardStamina = 0;
        Node plus = RPrefab.Instantiate(m_StaminaAddCount.Node, m_StaminaAddCount.Node.Parent)!;
        plus.Get<Label>()!.Text = $"+{award}";
        plus.Active = true;
        Tween.Delay(plus, 0.5f, () =>
        {
            updateStamina(CountTime);
            Tween.MoveLocalY(plus, plus.LocalPosition.Y + 40, CountTime);
            Tween.Fade(plus, 0, CountTime).Then(plus.Destroy);
        });
    }
}
