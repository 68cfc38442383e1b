/*
 * Checks the shipped levels against the level book, which keeps for each level the wins wanted and
 * the results of the bot's play. Some tests only read the shared book and list the levels that
 * break a rule, so one failure names them all. Others write a small book into a temporary folder
 * to test how it is read and when a result goes stale. The rest load levels themselves, to play
 * them blindly or to look for the piece that a lesson explains.
 */
using System.Text.Json.Nodes;

namespace BotTests;

[Collection("Stage")]
public sealed class LevelTests
{
    /// <summary>
    /// Levels from 900 on are left out of the book; levels 1 to 5 have rules of their own for
    /// fairness.
    /// </summary>
    private const int FirstTestLevel = 900, Taught = 5;

    private static readonly string Folder = Path.Combine(Files.Shipped, "..", "..", "content", "levels");
    private static readonly LevelBook Book = new(Folder);

    /// <summary>If this fails, run ./levels and look at what it says before you commit.</summary>
    [Fact]
    public void Each_level_is_as_hard_as_it_should_be_and_has_not_changed_since_the_bot_played_it()
    {
        // A file whose name is no number counts as 900 and so drops out with the test levels.
        var files = Directory.GetFiles(Folder, "*.json").Select(Path.GetFileNameWithoutExtension)
            .Select(name => int.TryParse(name, out int level) ? level : FirstTestLevel).Where(level => level < FirstTestLevel);
        // Only the files are sorted, so the book itself has to list its levels in rising order,
        // with none missing or doubled.
        Assert.Equal(files.Order(), Book.Levels);
        Assert.Empty(Book.Levels.Where(level => !Book.IsKnown(level)));
        Assert.Empty(Book.Levels.Where(level => !IsFair(level))
            .Select(level => $"{level}: {Book.Careful(level)} wins, {Book.Wanted(level)} wanted"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whatever_changes_in_a_level_but_its_stars_lets_it_be_played_again(bool isOneLine)
    {
        string folder = Directory.CreateTempSubdirectory().FullName, file = Path.Combine(folder, "12.json");
        try
        {
            var text = JsonNode.Parse(File.ReadAllText(Path.Combine(Folder, "12.json")))!;
            File.WriteAllText(file, text.ToJsonString(new() { WriteIndented = !isOneLine }));
            // The empty first line stands where the heading goes. The level's line has eleven
            // columns, the last eight empty, so no result is known yet.
            File.WriteAllText(Path.Combine(folder, "book.tab"), "\n12\tTwelve\t80" + new string('\t', 8));
            LevelBook book = new(folder);
            Assert.False(book.IsKnown(12));
            Balance result = new(new("12"));
            book.Enter(12, result, book.Hash(12));
            // Without a win there is nothing to set stars by, and the file has to stay as it is to
            // the last character.
            string shipped = File.ReadAllText(file);
            book.SetStars(12, result);
            Assert.Equal(shipped, File.ReadAllText(file));
            // One careful win is enough for SetStars to write the file: the third star becomes
            // 1000, and the level still counts as known although its text has changed.
            result.Wins[(int)Temper.Careful] = 1;
            book.SetStars(12, result);
            Assert.Equal(1000, (int)JsonNode.Parse(File.ReadAllText(file))!["star"]![2]!);
            Assert.True(book.IsKnown(12));

            // The hash is taken before the step count changes. Entering a result under this old
            // hash must not make the changed level known, as happens when somebody edits a level
            // while the bot plays it.
            string played = book.Hash(12);
            text["step"] = 5;
            File.WriteAllText(file, text.ToJsonString(new() { WriteIndented = !isOneLine }));
            Assert.False(book.IsKnown(12));
            book.Enter(12, result, played);
            Assert.False(book.IsKnown(12));
        }
        finally { Directory.Delete(folder, true); }
    }

    [Theory]
    [InlineData("7\tSeven\t80\t\t\t\t\t\t\t\t\n\n8\tEight\t70", null)]
    [InlineData("7\tSeven\t80\n8\tEig", 3)]
    [InlineData("<<<<<<< mine\n7\tSeven\t80", 2)]
    public void Half_a_line_in_the_book_is_told_with_its_place_and_an_empty_one_does_no_harm(string lines, int? wrong)
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            File.WriteAllText(Path.Combine(folder, "book.tab"), "level\tname\twanted\n" + lines);
            if (wrong == null) Assert.Equal([7, 8], new LevelBook(folder).Levels);
            else Assert.Contains($"book.tab:{wrong}: ", Assert.Throws<FormatException>(() => new LevelBook(folder)).Message);
        }
        finally { Directory.Delete(folder, true); }
    }

    [Fact]
    public void Who_looks_wins_clearly_more_often_than_who_moves_blindly()
    {
        // The gap is counted in points: 70 careful wins and 55 blind ones differ by 15, and the
        // level is listed.
        Assert.Empty(Book.Levels.Where(level => level > Taught && Book.Careful(level) - Book.Blind(level) < 20)
            .Select(level => $"{level}: {Book.Careful(level)} wins, {Book.Blind(level)} blind"));
    }

    [Fact]
    public void Boards_without_a_move_are_rare_and_a_shuffle_always_helps()
    {
        Assert.Empty(Book.Levels.Where(level => Book.Shuffled(level) > 20 || Book.Dead(level) > 0)
            .Select(level => $"{level}: {Book.Shuffled(level)} % shuffled, {Book.Dead(level)} dead"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void In_the_first_levels_nearly_everybody_who_wins_gets_all_three_stars(int number)
    {
        const int tries = 200;
        int won = 0, shining = 0;
        for (int seed = 1; seed <= tries; seed++)
        {
            var level = new Level(number.ToString());
            var game = new Try(level, seed);
            new Player(Temper.Blind, seed).Play(game);
            if (!game.IsWon) continue;
            won++;
            if (GridManager.Instance().targetManager.getScore() >= level.getStar()[2]) shining++;
        }
        // Whole numbers are divided: 160 shining games of 190 won give 84. Without a win the
        // division throws and fails the test. The upper bound also refuses stars that come to
        // every winner.
        Assert.InRange(100 * shining / won, 75, 90);
    }

    [Theory]
    [InlineData(6, "cupcake")]
    [InlineData(8, "biscuits")]
    [InlineData(10, "ice")]
    [InlineData(11, "lock")]
    [InlineData(32, "strawberry")]
    [InlineData(33, "coom")]
    [InlineData(51, "cake")]
    [InlineData(61, "coom_2")]
    [InlineData(66, "shield")]
    [InlineData(76, "blackchoc")]
    [InlineData(81, "yun")]
    [InlineData(117, "tree")]
    public void A_level_holds_what_its_lesson_is_about(int number, string thing)
    {
        Assert.NotNull(Lessons.InLevel(number, again: true));
        // Flattens layers, rows and columns into one run of piece ids. Ids without a row in the
        // obstacle table are passed over before the table is read.
        var pieces = new Level(number.ToString()).config.piece.SelectMany(layer => layer.row).SelectMany(row => row.col);
        var things = TableDB.Singleton.ObstacleTable;
        Assert.Contains(pieces, id => things.ContainsRow(id) && things[id].m_ObstaclePath.StartsWith(thing));
    }

    // The first levels teach: nobody should lose them.
    private static bool IsFair(int level) =>
        level <= Taught ? Book.Careful(level) >= 90 : Math.Abs(Book.Careful(level) - Book.Wanted(level)) <= 10;
}
