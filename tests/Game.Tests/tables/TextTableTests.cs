/*
 * Checks the tables that hold texts for the player: messages by name or number, the about text and
 * names for robots. Ship writes a small table file to where the game looks for its shipped data,
 * and the tests then ask through TDictionary or, after LoadTables, through the table classes.
 */
namespace GameTests;

public class TextTableTests : GameTest
{
    /// <summary>
    /// Points the game at the test's own folder before any text is asked for.
    /// </summary>
    public TextTableTests() => Files.Shipped = Path.Combine(Folder, "data");

    [Fact]
    public void A_text_is_found_by_name_member_and_number()
    {
        Ship("ClientTextInfo.tab",
            "ID\tName\tText\nINT\tSTRING\tSTRING\n30\tNOT_CONNECT_NET\tNo connection\n31\tPLACE\tLv %1 of %2\n");
        TDictionary texts = TDictionary.Singleton;

        Assert.Equal("No connection", texts.GetString("NOT_CONNECT_NET"));
        Assert.Equal("No connection", TDictionary.SGetString(TEXTINFO_TYPE.NOT_CONNECT_NET));
        Assert.Equal("No connection", texts.GetString(30));
        Assert.Equal("Lv 3 of 10", texts.GetString("PLACE", [3, 10]));
        // With one argument only %1 is filled in, and %2 stays in the text as it is.
        Assert.Equal("Lv 3 of %2", texts.GetString(31, [3]));
        // Joined, the two results are empty only if both the unknown name and the unknown number
        // give "".
        Assert.Equal("", texts.GetString("NOBODY") + texts.GetString(99));
    }

    [Fact]
    public void A_name_that_stands_twice_costs_only_the_second_row()
    {
        Ship("ClientTextInfo.tab", "ID\tName\tText\nINT\tSTRING\tSTRING\n1\tA\tfirst\n2\tA\tsecond\n3\tB\tthird\n");
        Ship("Message.tab",
            "a\tb\tc\td\te\tf\tg\th\ti\tj\nINT\tSTRING\tINT\tSTRING\tSTRING\tSTRING\tSTRING\tSTRING\tSTRING\tINT\n" +
            "1002\tE_LOGOUT_MESSAGE\t3\t\t\t\t\t\t\t1\n");

        // "second" is dropped because its name is taken, yet the row after it is still read.
        Assert.Equal("first third", $"{TDictionary.SGetString("A")} {TDictionary.SGetString("B")}");
        Assert.Equal(1002, TDictionary.Singleton.GetMessageBoxId(MESSAGEBOX_TYPE.E_LOGOUT_MESSAGE));
        // A member without a row in the file gives -1.
        Assert.Equal(-1, TDictionary.Singleton.GetMessageBoxId(MESSAGEBOX_TYPE.E_DRESS_NONE));
    }

    [Fact]
    public void An_about_text_that_is_missing_falls_back_to_the_first()
    {
        Ship("About.tab", "ID\tText\nINT\tSTRING\n1\tDefault\n7\tLine&nTwo&rend\n");
        TableDB.Singleton.LoadTables();

        // In the file &n stands for a line break and &r for a space.
        Assert.Equal("Line\nTwo end", TableAboutConfig.GetContent(7));
        Assert.Equal("Default", TableAboutConfig.GetContent(8));
    }

    [Fact]
    public void Names_for_made_up_players_come_from_the_eleventh_row_on()
    {
        // Rows 1 to 10 say "no", 11 to 13 say "yes", and only row 13 has a middle part, "Z".
        string rows =
            string.Concat(Enumerable.Range(1, 13).Select(i => $"{i}\t{(i < 11 ? "no" : "yes")}\t\t{(i == 13 ? "Z" : "")}\n"));
        Ship("Robot.tab", "ID\tFirst\tLast\tMiddle\nINT\tSTRING\tSTRING\tSTRING\n" + rows);
        TableDB.Singleton.LoadTables();

        // The choice is random, so fifty draws are made. Z must come each time, which means that
        // the empty cells of rows 11 and 12 are not drawn.
        for (int i = 0; i < 50; i++) Assert.Equal("yesZ", TableRobot.GetRandomName());

        Ship("Robot.tab", "ID\tFirst\tLast\tMiddle\nINT\tSTRING\tSTRING\tSTRING\n1\tno\t\t\n");
        // The new file takes effect only through another load. With a single row there is no
        // eleventh, and the name is empty.
        TableDB.Singleton.LoadTables();
        Assert.Equal("", TableRobot.GetRandomName());
    }

    private void Ship(string name, string text)
    {
        string folder = Path.Combine(Files.Shipped, "Table", "Client");
        Directory.CreateDirectory(folder);
        // Replaces a file of the same name, which the test with two robot tables relies on.
        File.WriteAllText(Path.Combine(folder, name), text);
    }
}
