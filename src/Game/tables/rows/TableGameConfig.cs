namespace ClientCore;

/// <summary>The settings of the whole game; only row 1 is read.</summary>
public sealed class TableGameConfig : TableInterface
{
    public const int GAME_CONFIG_DEFAULT_ID = 1;

    /// <summary>That row.</summary>
    public static TableGameConfig Row => TableDB.Singleton.GameCofnigTable[GAME_CONFIG_DEFAULT_ID];

    public int m_ID;
    public int m_InitStamina;
    public int m_MaxStamina;
    public int m_StaminaPiece;
    /// <summary>Hearts that a try costs.</summary>
    public int m_UseStamina;
    public int m_StaminaRecoverTime;
    public int[] m_Money;
    public int m_MaxGiveMeStamina;
    public int m_MaxGiftStamina;
    public int m_GameBeginTime;
    /// <summary>Duel tickets that a day of play brings at most.</summary>
    public int m_MaxGetBattleTicketTime;
    [Refers("Award")] public int m_ObtainPetFoodAwardID;
    /// <summary>How much of the last land isn't shown.</summary>
    public float m_LastMapReduceHeight;
    /// <summary>The hours of the packs for a while: see <see cref="TIME_TYPE.TIME_INTERVAL"/>.</summary>
    [Groups(GiftTime.GroupSize)] public int[] m_GiftLimitTime;
    public int m_MaxPetLikeTime;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        s.Parse(ref m_InitStamina);
        s.Parse(ref m_MaxStamina);
        s.Parse(ref m_StaminaPiece);
        s.Parse(ref m_UseStamina);
        s.Parse(ref m_StaminaRecoverTime);
        s.Parse(ref m_Money);
        s.Parse(ref m_MaxGiveMeStamina);
        s.Parse(ref m_MaxGiftStamina);
        s.Parse(ref m_GameBeginTime);
        s.Parse(ref m_MaxGetBattleTicketTime);
        s.Parse(ref m_ObtainPetFoodAwardID);
        s.Parse(ref m_LastMapReduceHeight);
        s.Parse(ref m_GiftLimitTime);
        s.Parse(ref m_MaxPetLikeTime);
    }
}
