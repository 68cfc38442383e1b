/*
 * Pins the exact results of the text, hash, random and enum helpers, mostly with a table of
 * inputs. The helpers answer bad input in different ways, and callers depend on which: some give a
 * default, one also logs, some throw and some return null.
 */
namespace GameTests;

public class TextTests : GameTest
{
    [Theory]
    [InlineData("", -1, 0)]
    [InlineData(" 12 ", 12, 0)]
    [InlineData("-3", -3, 0)]
    [InlineData("1.5", 0, 1)]
    [InlineData("abc", 0, 1)]
    [InlineData("3000000000", 0, 1)]
    public void What_is_no_whole_number_is_0_and_logged_once(string text, int number, int lines)
    {
        Assert.Equal(number, StringUtils.StringToInt(text));
        // Splitting at the message gives one part more than it occurs, so 0 means that nothing was
        // logged. 3000000000 is logged as an error because it exceeds int.MaxValue, 2147483647.
        Assert.Equal(lines, ReadLog(LogLevel.Error).Split("StringToInt error from " + text).Length - 1);
    }

    [Fact]
    public void Other_numbers_raise_an_error_for_what_they_are_not()
    {
        // The empty text gives the largest uint, which has the bits of the -1 that StringToInt
        // returns for it, while the text "-1" itself overflows.
        Assert.Equal(uint.MaxValue, StringUtils.StringToUInt(""));
        Assert.Throws<OverflowException>(() => StringUtils.StringToUInt("-1"));
        Assert.Throws<FormatException>(() => StringUtils.StringToLong("x"));
        Assert.Equal(0, StringUtils.StringToLong(null));
        Assert.Equal(0.5f, StringUtils.StringToFloat("0.5"));
        Assert.Equal(float.PositiveInfinity, StringUtils.StringToFloat("1e300"));
        Assert.True(StringUtils.StringToBool(" TRUE "));
        Assert.Throws<FormatException>(() => StringUtils.StringToBool("1"));
        Assert.Equal(new(1, 2.5f, -3), StringUtils.StringToVector3("1,2.5,-3"));
        Assert.Equal(default, StringUtils.StringToVector3("1,2"));
    }

    /// <summary>
    /// The longest number that has a value wins: with two values "%12" is "%1" followed by a 2,
    /// with twelve it is the twelfth. Inserted text is not searched again, and a placeholder stays
    /// as written if its value is null or missing.
    /// </summary>
    [Theory]
    [InlineData("%1 of %2", "3 of 5", "3", "5")]
    [InlineData("%1%1", "xx", "x")]
    [InlineData("%2 %1", "%1 a", "a", "%1")] // a player may be called "%1"
    [InlineData("%12", "a2", "a", "b")]
    [InlineData("%12", "l", "a", "b", "c", "d", "e", "f", "g", "h", "i", "j", "k", "l")]
    [InlineData("100%, %0 %3 %", "100%, %0 %3 %", "a", "b")]
    [InlineData("%1 %2", "%1 b", null, "b")]
    public void Placeholders_take_their_values_once(string text, string filled, params string?[] values) =>
        Assert.Equal(filled, StringUtils.FormatString(text, values));

    [Fact]
    public void Currency_texts_read_back()
    {
        Assert.Equal(["MjU=", "MA==", "LTU=", "MTAw"], new[] { 25, 0, -5, 100 }.Select(StringUtils.IntToBase64String));
        foreach (int value in new[] { 25, 0, -5, int.MaxValue, int.MinValue })
            Assert.Equal(value, StringUtils.Base64StringToInt(StringUtils.IntToBase64String(value)));
        // A single 0 is not valid Base64, which comes in groups of four characters, and reads as
        // 0, as null does. The empty text gives -1, as in StringToInt.
        Assert.Equal(0, StringUtils.Base64StringToInt("0"));
        Assert.Equal(0, StringUtils.Base64StringToInt(null));
        Assert.Equal(-1, StringUtils.Base64StringToInt(""));
    }

    [Fact]
    public void Hashes_match_those_of_stored_files_and_servers()
    {
        Assert.Equal(3074457345618258791UL, ToolsFunctions.CalculateHash(""));
        Assert.Equal(5237964368772089671UL, ToolsFunctions.CalculateHash("abc"));
        Assert.Equal(1677554, ToolsFunctions.String2Hash("abc"));
        // Both MD5 helpers give the same digest, one in capitals and one in small letters, so
        // their results cannot be compared with each other as plain texts.
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", StringUtils.GetMd5Str("abc"));
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", ToolsFunctions.GetStringMd5("abc"));
    }

    [Fact]
    public void Draws_without_repetition_are_complete_seeded_and_refuse_the_impossible()
    {
        Global.Seed(7);
        int[] drawn = ToolsFunctions.GetNoRepeatRandom(1, 30, 30)!;
        // Thirty draws out of thirty must be a permutation, so sorting them has to give back 1 to
        // 30.
        Assert.Equal(Enumerable.Range(1, 30), drawn.Order());
        Global.Seed(7);
        Assert.Equal(drawn, ToolsFunctions.GetNoRepeatRandom(1, 30, 30)!);
        Assert.Equal([5], ToolsFunctions.GetNoRepeatRandom(5, 5, 1)!);
        // Null is the answer to a count above the size of the range (4 out of 3), to a reversed
        // range and to a count of 0.
        Assert.Null(ToolsFunctions.GetNoRepeatRandom(1, 3, 4));
        Assert.Null(ToolsFunctions.GetNoRepeatRandom(3, 1, 1));
        Assert.Null(ToolsFunctions.GetNoRepeatRandom(1, 3, 0));
    }

    [Theory]
    [InlineData("Warning", LogLevel.Warning)]
    [InlineData("warning", LogLevel.Warning)]
    [InlineData("4", LogLevel.Exception)]
    [InlineData("nothing", LogLevel.Error)]
    [InlineData("", LogLevel.Error)]
    public void Names_and_numbers_become_members(string key, LogLevel member) =>
        Assert.Equal(member, ToolsFunctions.Translate<LogLevel>(key));

    [Theory]
    [InlineData("pip.grove@mail.example.org", true)]
    [InlineData("pip@[10.0.0.1]", true)]
    [InlineData("pip@mail", false)]
    [InlineData("pip grove@mail.org", false)]
    public void Mail_addresses_are_told_from_others(string text, bool valid) =>
        Assert.Equal(valid, ToolsFunctions.IsEmailValid(text));

    [Theory]
    [InlineData(99999, "99999")]
    [InlineData(100000, "100k")]
    [InlineData(123999, "123k")]
    [InlineData(12_345_678, "12.3m")]
    [InlineData(-5, "-5")]
    public void Large_amounts_are_shortened(long amount, string text)
    {
        Files.Shipped = Built;
        TableDB.Singleton.LoadTables();
        // Amounts below 100000 stay whole, thousands are cut and not rounded (123999 gives 123k),
        // and millions keep one decimal.
        Assert.Equal(text, ToolsFunctions.SilverOrDiamondText(amount));
    }
}
