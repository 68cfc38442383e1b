/*
 * Makes the hint that EditorPieceManager shows on a palette entry whose id is not 0. Of asks the
 * obstacle table by id first and only then reads the name, as a bomb, a random group, or a fruit
 * with a form. Forms and Obstacles hold the fixed wording, while names of fruit come from the item
 * table through Food.
 */
namespace ClientCore;

/// <summary>What the pieces of the palettes are, in the words of the game.</summary>
public static class PieceWords
{
    /// <summary>
    /// The keys are the endings in EditorPieceConfig.piece_specials without their first underscore;
    /// the empty key is the plain fruit.
    /// </summary>
    private static readonly Dictionary<string, string> Forms = new()
    {
        [""] = "",
        ["fish"] = ", a fish: it jumps where it helps most",
        ["striped_h"] = ", striped: clears its row",
        ["striped_v"] = ", striped: clears its column",
        ["striped_fish"] = ", a fish that clears a row where it lands",
        ["wrapped"] = ", wrapped: bursts twice",
        ["wrapped_fish"] = ", a fish that bursts where it lands",
    };

    /// <summary>
    /// Looked up by m_ObstacleName, not by the name of the picture; an obstacle without an entry
    /// gets the name of its item instead.
    /// </summary>
    private static readonly Dictionary<string, string> Obstacles = new()
    {
        ["cake"] = "Cake on a fruit: each match beside it eats a layer",
        ["chess"] = "Chequered cake: matches its own kind and leaves jam",
        ["cupcake"] = "Cupcake in place of a fruit: each match beside it eats a layer",
        ["ice"] = "Ice under a fruit: each fruit that is picked above it breaks a layer",
        ["lock"] = "Lock: holds a fruit until that fruit is matched",
        ["strawberry"] = "Jam pot: boils over when it is full, and never leaves",
        ["stream"] = "Honey under a fruit: matches spread it",
        ["stream_purple"] = "The rival's honey, for duels",
        ["wifi"] = "Coconut: falls like a fruit, and each match beside it opens it further",
        ["biscuits"] = "Biscuit under a fruit: each fruit that is picked above it breaks a layer",
        ["collect"] = "Acorn: has to come down to the lower edge of the board",
        ["blackchoc"] = "Chocolate: grows after each step that leaves it alone",
        ["shield"] = "Shield: falls like a fruit and stops beams",
        ["tree"] = "Bush: once its fruits are ripe it throws them, and where they land fruit takes their colour",
        ["coom"] = "Frog: sits on a fruit and jumps on after each step",
        ["yun"] = "Rain cloud: lets a fish go just before it leaves",
        ["zs4grid"] = "Fish tank, to be put on four cells, two by two: when it is full it lets five fish go, and never leaves",
        ["whitechoc"] = "White chocolate: grows like the dark one, and grows thicker too",
        ["zsroad"] = "Winter road, for the race: the reindeer walks on it",
        ["zsgift"] = "Present beside the winter road, for the race: only the reindeer opens it",
        ["zspocket"] = "Bag, for the race: one hit opens it",
        ["zsfirework"] = "Cracker, for the race: throws at the beast while its mole is out",
        ["jam"] = "Jam under a fruit: goes with the next fruit that is picked above it",
    };

    /// <summary>A line about what a level stores as this number and the pictures call by this name.</summary>
    public static string Of(int id, string name)
    {
        if (TableDB.Singleton.ObstacleTable.Find(id) is { } obstacle) return OfObstacle(obstacle);
        if (name == "bomb") return "Bomb: clears all fruit of one colour";
        // Cuts at the first underscore only: "red_striped_h" gives "red" and "striped_h", which
        // Forms knows as a whole. "red" has no second part, so its form is empty.
        string[] parts = name.Split('_', 2);
        string form = parts.ElementAtOrDefault(1) ?? "";
        // "random_3" ends here as group 3; "random_fish" is no number and goes on as any fruit
        // with the form of a fish.
        if (parts[0] == "random" && int.TryParse(form, out int group))
            return $"组{group}: cells of one group get the same fruit, which is drawn when the level starts";
        string fruit = parts[0] == "random" ? "Any fruit of the level" : Food(Common.getFoodAwardItemIDByID(id));
        // A form that Forms doesn't know gives null, which adds nothing to the text.
        return fruit + Forms.GetValueOrDefault(form);
    }

    private static string OfObstacle(TableObstacle row)
    {
        // The wording above goes first, the item's name is only the fallback.
        string words = Obstacles.GetValueOrDefault(row.m_ObstacleName) ?? Food(row.m_FoodAwardItemID);
        // Hits are told from two on: 3 adds "(3 hits)", 1 adds nothing.
        return row.m_ObstacleHP > 1 ? $"{words} ({row.m_ObstacleHP} hits)" : words;
    }

    /// <summary>
    /// An item that is not in the table, or has no name, gives an empty text rather than null, so
    /// callers can join it to other words.
    /// </summary>
    private static string Food(int item) => TableDB.Singleton.ItemTable.Find(item)?.m_ItemName ?? "";
}
