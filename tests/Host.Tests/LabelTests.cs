/*
 * Checks how a Label measures, breaks, shrinks, cuts and draws its text, also in scripts that join
 * letters or run from right to left. The tests make labels with Make and read TextSize or PlaceOf
 * at once, without a step of the world in between. Where the signs themselves matter, they draw
 * into a Painter and count the vertices, four to a sign.
 */
using System.Numerics;
using Host;

namespace HostTests;

public class LabelTests : StageTest
{
    private static Label Make(string text, float width = 0, float size = 20)
    {
        // A width of 0 means that lines end only where the text says so.
        var label = new Node("label").Add<Label>();
        (label.Text, label.FontSize, label.Width) = (text, size, width);
        return label;
    }

    /// <summary>
    /// The height divided by the height of one line, rounded to drop float errors.
    /// </summary>
    private static int Lines(Label label) => (int)MathF.Round(label.TextSize.Y / label.FontSize / label.LineHeight);

    /// <summary>
    /// Fixed spaces hold words together only while there is another place to break: the fourth text
    /// has none and still becomes two lines. A single word too wide for its line stays whole.
    /// </summary>
    [Theory]
    [InlineData("one line however long it may be without a width", 0, 1)]
    [InlineData("a line\nand another", 0, 2)]
    [InlineData("words break where the line is full", 200, 2)]
    [InlineData("words\u00A0break\u00A0at\u00A0fixed\u00A0spaces\u00A0too", 200, 2)]
    [InlineData("fixed\u00A0spaces hold while others\u00A0do", 200, 2)]
    [InlineData("Anunbreakableword", 60, 1)]
    [InlineData("中文可以在任何两个字之间断开，标点除外。", 200, 2)]
    public void Lines_break_where_they_may(string text, float width, int lines)
    {
        Label label = Make(text, width);
        Assert.Equal(lines, Lines(label));
        // The widest line must keep within the width, but also fill at least half of it.
        if (lines > 1 && width > 0) Assert.InRange(label.TextSize.X, width / 2, width);
    }

    [Theory]
    [InlineData("Clears a whole row and a whole column.")]
    [InlineData("Is it? Unquestionably!")]
    public void No_word_stands_alone_below_a_centred_text(string text)
    {
        Label one = Make(text);
        float whole = one.TextSize.X;
        // With 95% of the needed width the text just fails to fit, so a plain break would leave
        // only the last word below.
        Label label = Make(text, whole * 0.95f);
        Assert.Equal(2, Lines(label));
        // This label keeps its first alignment and shares the text out evenly, so the widest line
        // is about half of the whole. Aligned to the left, the first line is filled further.
        Assert.InRange(label.TextSize.X, whole * 0.45f, whole * 0.75f);
        label = Make(text, whole * 0.95f);
        label.Align = TextAlign.Left;
        Assert.InRange(label.TextSize.X, whole * 0.6f, whole * 0.95f);
    }

    [Fact]
    public void The_last_word_of_a_letter_has_company()
    {
        // The width lacks only the full stop, so "step." has to go down. It takes "no" with it,
        // which leaves "Tools take" as the widest line.
        Label label = Make("Tools take no step.", Make("Tools take no step").TextSize.X);
        label.Align = TextAlign.Left;
        Assert.Equal(Make("Tools take").TextSize.X, label.TextSize.X, 3);
    }

    [Fact]
    public void A_word_may_be_wider_than_its_line()
    {
        Label label = Make("Yes, unquestionably", Make("unquestion").TextSize.X);
        label.Align = TextAlign.Left;
        // The long word is neither broken nor shrunk but reaches beyond the width.
        Assert.Equal(Make("unquestionably").TextSize.X, label.TextSize.X, 3);
    }

    [Fact]
    public void The_line_ends_of_windows_leave_no_sign() =>
        Assert.Equal(Make("Hello!\n\nYours, Pip").TextSize, Make("Hello!\r\n\r\nYours, Pip").TextSize);

    [Fact]
    public void Sizes_are_known_inside_the_call()
    {
        Label label = Make("12");
        float two = label.TextSize.X;
        label.Text = "1212";
        // Twice the digits make twice the width, and doubling the font size then makes it four
        // times. Each value must follow its change at once.
        Assert.Equal(2 * two, label.TextSize.X, 3);
        label.FontSize *= 2;
        Assert.Equal(4 * two, label.TextSize.X, 3);

        label.Fit = true;
        label.Rect.Size = new Vector2(two, 0);
        // Fit makes the letters smaller until the text has room, but must not shrink them more
        // than needed.
        Assert.InRange(label.TextSize.X, two / 2, two);

        Label sign = Make("It stays on one line", 100);
        Assert.Equal(2, Lines(sign));
        sign.Fit = true;
        Assert.InRange(sign.TextSize.Y, 8, sign.FontSize * sign.LineHeight);
    }

    [Theory]
    [InlineData("Pip", 26)]
    [InlineData("Maximiliane", 18.5f)]
    [InlineData("WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW", 18)]
    [InlineData("Wild Wolfgang of the Western Woodland", 18)]
    [InlineData("🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓🍓", 18)]
    [InlineData("中中中中中中中中中中中中中中中中中中中中", 18)]
    public void A_name_stays_on_one_readable_line_within_its_room(string name, float least)
    {
        Label label = Make(name, 110, 26);
        label.Cut = true;
        label.Rect.Size = new Vector2(110, 34);
        // A cut name must still use its room: at least 70 of 110, or its whole width at the least
        // size if that is shorter.
        Assert.InRange(label.TextSize.X, Math.Min(70, Make(name, 0, least).TextSize.X), 110);
        Assert.InRange(label.TextSize.Y, least * label.LineHeight - 0.01f, 34);
    }

    /// <summary>Each number is a place in the text; they stand as they follow each other on the screen.</summary>
    [Theory]
    [InlineData("ab", 0, 1, 2)]
    [InlineData("a🍓b", 0, 1, 3, 4)]
    [InlineData("שלום", 4, 3, 2, 1, 0)]
    [InlineData("של 12", 5, 2, 1, 0)]
    [InlineData("Pip שלום", 0, 1, 2, 3, 7, 6, 5, 4)]
    public void The_caret_stands_where_the_next_letter_comes(string text, params int[] places)
    {
        Label label = Make(text);
        // Places count UTF-16 characters, so the strawberry takes two and 1 is followed by 3. In
        // Hebrew the first place is the rightmost, which is why those numbers fall.
        float[] xs = [.. places.Select(place => label.PlaceOf(place).X)];
        Assert.Equal(xs.Order(), xs);
        Assert.Equal(xs.Length, xs.Distinct().Count());
    }

    [Theory]
    [InlineData("👨\u200D👩\u200D👧")]
    [InlineData("👩🏽\u200D🚀")]
    [InlineData("🇫🇷")]
    public void An_emoji_of_several_characters_is_one_picture(string emoji)
    {
        float one = Make("👨").TextSize.X;
        // Joined people, a skin colour or the two letters of a flag must not add to the width of
        // one picture.
        Assert.Equal(one, Make(emoji).TextSize.X, 0.1f);
        Assert.Equal(2 * one, Make(emoji + emoji).TextSize.X, 0.1f);
        Assert.Equal(one + Make("Ann").TextSize.X, Make($"{emoji}Ann").TextSize.X, 0.1f);
    }

    /// <summary>Some vowels stand before their letter, and several letters may be one sign.</summary>
    [Theory]
    [InlineData("कि", 1)]
    [InlineData("हिन्दी", 2)]
    [InlineData("कृष्णमूर्ति शर्मा", 6)]
    [InlineData("Ravi रवि 12", 8)]
    [InlineData("श्Ravi", 5)]
    public void A_syllable_of_an_indian_name_is_drawn_as_one(string name, int signs)
    {
        var painter = new Painter();
        Make(name).Draw(painter, 1);
        // Spaces draw nothing. "Ravi रवि 12" has four Latin letters, two syllables and two digits,
        // which makes 8.
        Assert.Equal(signs, painter.Vertices.Length / 4);
    }

    [Fact]
    public void Arabic_letters_join_their_neighbours()
    {
        // Seen from the right: joined to the next, to both, and to the one before.
        Assert.Equal([0xFE91, 0xFE92, 0xFE90], Enumerable.Range(0, 3).Select(i => Arabic.Shape("ببب", i)));
        // Alef does not join the letter after it, so both stand alone.
        Assert.Equal([0xFE8D, 0xFE8F], Enumerable.Range(0, 2).Select(i => Arabic.Shape("اب", i)));
        // Lam and alef become one sign, FEFC. The place of the alef is filled with the invisible
        // 200D, so that there is still one result for each letter.
        Assert.Equal([0xFEB3, 0xFEFC, 0x200D, 0xFEE1], Enumerable.Range(0, 4).Select(i => Arabic.Shape("سلام", i)));
    }

    [Fact]
    public void Every_sign_that_the_game_writes_has_lines_of_its_own()
    {
        var painter = new Painter();
        foreach (char sign in "aZ09!~×–—’…é•中文，。")
        {
            // Draw adds to what the painter holds, so without this the count would grow with each
            // sign.
            painter.Clear();
            Make(sign.ToString()).Draw(painter, 1);
            Assert.True(painter.Vertices.Length == 4, $"{sign} is empty");
        }
    }

    [Fact]
    public void A_changing_number_takes_no_memory()
    {
        Label label = Make("0");
        label.Outline = label.Shadow = Color.Black;
        // The texts are made beforehand, as making them inside Count would be counted as the
        // label's memory.
        string[] numbers = [.. Enumerable.Range(0, 200).Select(i => (i * 37).ToString())];
        var painter = new Painter();
        // The first round meets every number once, so that what is kept for later is already there
        // when counting begins.
        Count();
        // What the runtime itself makes now and then is no label's.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(_ => Count()));

        long Count()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            foreach (string number in numbers)
            {
                label.Text = number;
                painter.Clear();
                label.Draw(painter, 1);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
