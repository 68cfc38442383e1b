/*
 * Describes one draw as six blocks, for the item and five currencies, each with a random model, a
 * list of counts and a list of rates, and a pet at the end. The row only stores these; the draw
 * itself is made elsewhere. MapData reads the blocks one after the other, in the column order of
 * the file.
 */
namespace ClientCore;

/// <summary>What one draw of an award can give.</summary>
public sealed class TableAwardItemGroup : TableInterface
{
    public int m_ID;
    /// <summary>How its count is drawn from the lists after it, here and below: see <see cref="RANDOM_MODEL"/>.</summary>
    public int m_ItemRandomModel;
    [Refers("Item")] public int m_ItemID;
    /// <summary>
    /// The attribute names the rates and the model that belong to these counts; nameof lets the
    /// compiler catch a renamed field.
    /// </summary>
    [Beside(nameof(m_ItemRate), Model = nameof(m_ItemRandomModel))] public int[] m_ItemCount;
    public float[] m_ItemRate;
    public int m_DiamondRandomModel;
    [Beside(nameof(m_DiamonRate), Model = nameof(m_DiamondRandomModel))] public int[] m_DiamondCount;
    public float[] m_DiamonRate;
    public int m_SilverRandomModel;
    [Beside(nameof(m_SilverRate), Model = nameof(m_SilverRandomModel))] public int[] m_SilverCount;
    public float[] m_SilverRate;
    public int m_StaminaRandomModel;
    [Beside(nameof(m_StaminaRate), Model = nameof(m_StaminaRandomModel))] public int[] m_StaminaCount;
    public float[] m_StaminaRate;
    public int m_TicketRandomModel;
    [Beside(nameof(m_TicketRate), Model = nameof(m_TicketRandomModel))] public int[] m_TicketCount;
    public float[] m_TicketRate;
    public int m_BattleTicketRandomModel;
    [Beside(nameof(m_BattleTicketRate), Model = nameof(m_BattleTicketRandomModel))] public int[] m_BattleTicketCount;
    public float[] m_BattleTicketRate;
    [Refers("Pet")] public int m_PetID;

    public override void MapData(ISerializer s)
    {
        m_ID = MapIndex(s);
        // Without this step each later field would read one column too early, and the random model
        // would get the text of the notes.
        s.SkipField(); // Notes
        s.Parse(ref m_ItemRandomModel);
        // Only the item block has an id between its model and its counts; the other five go
        // straight on to the counts.
        s.Parse(ref m_ItemID);
        s.Parse(ref m_ItemCount);
        s.Parse(ref m_ItemRate);
        s.Parse(ref m_DiamondRandomModel);
        s.Parse(ref m_DiamondCount);
        s.Parse(ref m_DiamonRate);
        s.Parse(ref m_SilverRandomModel);
        s.Parse(ref m_SilverCount);
        s.Parse(ref m_SilverRate);
        s.Parse(ref m_StaminaRandomModel);
        s.Parse(ref m_StaminaCount);
        s.Parse(ref m_StaminaRate);
        s.Parse(ref m_TicketRandomModel);
        s.Parse(ref m_TicketCount);
        s.Parse(ref m_TicketRate);
        s.Parse(ref m_BattleTicketRandomModel);
        s.Parse(ref m_BattleTicketCount);
        s.Parse(ref m_BattleTicketRate);
        s.Parse(ref m_PetID);
    }
}
