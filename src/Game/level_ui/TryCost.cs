namespace ClientCore;

/// <summary>
/// What the try that is played has cost so far: hearts or a ticket, boosters, tools, further steps. When its board fails, the
/// player gets all of it back, once.
/// </summary>
public static class TryCost
{
    private static readonly List<Action> Returns = [];

    static TryCost() => Singletons.OnReset(Returns.Clear);

    /// <summary>Another try begins: the last one is paid for good.</summary>
    public static void Begin() => Returns.Clear();

    /// <summary>Something was taken, and this would bring it back.</summary>
    public static void Add(Action giveBack) => Returns.Add(giveBack);

    /// <summary>An item was used.</summary>
    public static void Add(int item) => Add(() => GameRecord.Items.addItem(item, 1));

    public static void GiveBack()
    {
        foreach (var giveBack in Returns) giveBack();
        Returns.Clear();
        GameRecord.Singleton.SaveUser(true);
        GameRecord.Singleton.SaveItem();
    }
}
