namespace ClientCore;

/// <summary>Hearts: all that are missing, and some for the bag.</summary>
public sealed class GiftStaminaMain() : GiftWindow(GIFT_TYPE.STAMINA)
{
    private const float From = 50, To = 420, Seconds = 0.7f;

    /// <summary>The heart that rises from the present when they are filled up.</summary>
    [Layout] public Node goStamina = null!;

    protected override TEXTINFO_TYPE Name => TEXTINFO_TYPE.EVENT_STAMINA;

    public static void Sample()
    {
        GameRecord.User.stamina = 2;
        Show(GIFT_TYPE.STAMINA);
    }

    protected override void Celebrate()
    {
        base.Celebrate();
        goStamina.LocalPosition = goStamina.LocalPosition with { Y = From };
        (goStamina.Alpha, goStamina.Active) = (1, true);
        Tween.MoveLocalY(goStamina, To, Seconds, Ease.OutQuad).Then(() =>
        {
            AudioMain.Singleton.eventInit(Sounds.Heart);
            Tween.Fade(goStamina, 0, 0.3f).Then(() => goStamina.Active = false);
        });
    }
}
