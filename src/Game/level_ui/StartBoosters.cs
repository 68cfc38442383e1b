namespace ClientCore;

/// <summary>The three boosters with which a level may begin: which are chosen, and what they cost.</summary>
public sealed class StartBoosters
{
    private static readonly int[] OpeningGoods = [1, 2, 3];

    private readonly bool[] _itemSelect = new bool[OpeningGoods.Length];

    // What each chosen booster really costs: nothing for one that the player owns or is given.
    private readonly int[] _prices = new int[OpeningGoods.Length];

    public static int Count => OpeningGoods.Length;

    /// <summary>The silver that the chosen boosters cost together.</summary>
    public int m_TotalCost => _prices.Sum();

    /// <summary>The goods row of a booster, with its price and its item.</summary>
    public static TableGoods GoodsOf(int slot) => TableDB.Singleton.GoodsTable[OpeningGoods[slot]];

    public static int Owned(int slot) => GameRecord.Items.getItemCount(GoodsOf(slot).m_ItemID);

    public static bool IsUnlocked(int slot) => ItemManager.Singleton.unlockedItem(GoodsOf(slot).m_ItemID);

    public bool IsChosen(int slot) => _itemSelect[slot];

    /// <summary>Chooses a booster; false when it is locked or the silver does not reach.</summary>
    public bool Choose(int slot, bool isPresent = false)
    {
        if (_itemSelect[slot] || !IsUnlocked(slot)) return false;
        int price = isPresent || Owned(slot) > 0 ? 0 : GoodsOf(slot).m_Price;
        if (price > 0 && GameRecord.User.silver < m_TotalCost + price) return false;
        _prices[slot] = price;
        _itemSelect[slot] = true;
        return true;
    }

    public void Drop(int slot)
    {
        _itemSelect[slot] = false;
        _prices[slot] = 0;
    }

    /// <summary>Puts back what the silver no longer reaches for, because it was spent elsewhere meanwhile.</summary>
    public void DropUnaffordable()
    {
        for (int slot = Count - 1; slot >= 0 && m_TotalCost > GameRecord.User.silver; slot--)
            if (_prices[slot] > 0) Drop(slot);
    }

    public void Clear()
    {
        for (int slot = 0; slot < Count; slot++) Drop(slot);
    }

    /// <summary>Takes the items and the silver, and hands the boosters to the board.</summary>
    internal void Spend(string levelName)
    {
        DropUnaffordable();
        for (int slot = 0; slot < Count; slot++)
        {
            int item = GoodsOf(slot).m_ItemID;
            bool isBought = _prices[slot] > 0, isOwned = !isBought && Owned(slot) > 0;
            if (!IsChosen(slot) || !isBought && !isOwned) continue;
            if (isOwned) Use(item, levelName);
            TryCost.Add(item);
        }
        GameRecord.User.silver -= m_TotalCost;
        Array.Clear(_prices);
        GridManager board = GridManager.Instance();
        (board.isBuyAddStepItem, board.isBuyRefreshItem, board.isBuyBombStartItem) =
            (_itemSelect[0], _itemSelect[1], _itemSelect[2]);
    }

    /// <summary>The try for which they were bought is over.</summary>
    internal static void Forget()
    {
        GridManager board = GridManager.Instance();
        board.isBuyAddStepItem = board.isBuyRefreshItem = board.isBuyBombStartItem = false;
    }

    private static void Use(int item, string levelName)
    {
        ItemManager.Singleton.useItem(item, 1);
        GameStats.useItem(levelName, item.ToString(), true);
    }
}
