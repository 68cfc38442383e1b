using System.Reflection;

namespace ClientCore;

/// <summary>A Sample() that wants to be seen over a level instead of the map.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class InLevelAttribute(int level) : Attribute
{
    public int Level => level;
}

/// <summary>
/// The windows that show themselves with example data, as a player would see them: every panel with a static Sample().
/// "./play --show" finds them by the name of their class or of their layout; a test goes through them all.
/// </summary>
public static partial class Samples
{
    public static IEnumerable<string> Names =>
        typeof(Samples).Assembly.GetTypes().Where(type => MethodOf(type) is not null).Select(type => type.Name)
            .Order(StringComparer.Ordinal);

    /// <summary>What opens a window, and the level that it needs, 0 for the map; none where the window has no sample.</summary>
    public static (Action Open, int Level)? Find(string name)
    {
        Type? type = LayoutReader.Classes.GetValueOrDefault(name);
        if (type is null && Template.Locate("Prefabs/UI", Path.GetFileName(name)) is { } path)
            type = Template.Find(path)!.Node.Get<WPanel>()?.GetType();
        if (type is null || MethodOf(type) is not { } sample) return null;
        return (sample.CreateDelegate<Action>(), sample.GetCustomAttribute<InLevelAttribute>()?.Level ?? 0);
    }

    /// <summary>Gives a record that has just begun the standing of somebody who has played for a few weeks.</summary>
    public static void Become()
    {
        const int level = 30;
        (UserSetting user, LevelSetting levels) = (GameRecord.User, GameRecord.Levels);
        if (user.recordLevel > 1) return;
        for (int won = 1; won < level; won++) levels.updateLevelData(won, 3 - won % 5 % 3, 4000 + 500 * won, 1, 0);
        (user.level, user.userName, user.silver, user.diamond, user.ticket) = (level, "Robin", 12400, 350, 25);
        foreach (Item_Type tool in (Item_Type[])[Item_Type.HAMMER, Item_Type.EXCHANGE, Item_Type.CROSS, Item_Type.ADD_FIVE_STEP])
            GameRecord.Items.addItem((int)tool, 3);
        for (int pet = 0; pet < 3; pet++) GameRecord.Pets.obtainPet(TableDB.Singleton.PetTable.GetRowByIndex(pet)!.m_ID);
        for (int lesson = 0; lesson < TableDB.Singleton.TutorialTable.RowCount(); lesson++)
            user.tutorial.Add(TableDB.Singleton.TutorialTable.GetRowByIndex(lesson)!.m_ID);
        GameRecord.Weeks.weekMatchTempTime = 2;
        LevelManager.Singleton.Init();
        GameRecord.Singleton.ForceSave();
        // Nobody is told of what was reached long ago.
        PAchievementPop.Singleton?.Node.Destroy();
    }

    private static MethodInfo? MethodOf(Type type) =>
        type.IsSubclassOf(typeof(WPanel))
            ? type.GetMethod("Sample", BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly, [])
            : null;
}
