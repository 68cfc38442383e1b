/*
 * Builds pictures from small SVG sources in a temporary folder and reads back what the game would
 * load: sizes, borders, pixels and pages, or else the faults. Source writes a file below
 * content/art, Build draws all of them and returns the faults, and Pictures.Open reads the results
 * from Data, so the three have to come in this order. Pixel then looks at single pixels of a
 * frame. Two tests go without Build: one asks a workshop whether its results are still fresh, the
 * other tries the packer alone.
 */
using System.Numerics;
using ContentBuilder;
using ContentBuilder.Art;
using Host;

namespace ContentTests;

public sealed class PictureTests : IDisposable
{
    /// <summary>
    /// Only the opening tag: each source that begins with it has to add its own &lt;/svg&gt;. It
    /// gives 10 x 10 units, which become 20 x 20 pixels.
    /// </summary>
    private const string Square = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 10 10">""";

    private readonly string _folder = Directory.CreateTempSubdirectory("pictures").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_source_becomes_pixels_with_size_pivot_and_borders()
    {
        Source("Prefabs/Textures/card", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 50" width="20" pivot="0 50" slice="3 2 1 4" height="10">
            <rect width="50px" height="50" fill="#FF0000"/><rect x="50%" width="50%" height="100%" fill="#0000FF" opacity=".5"/></svg>
            """);
        Assert.Empty(Build());

        var frame = Pictures.Open(Data).Find("Prefabs/Textures/card")!;

        // The width of 20 units gives 40 pixels, two for each unit. The source counts its pivot
        // from the top in units of the viewBox, so "0 50" is the lower left corner, and the frame
        // calls that 0, 0.
        Assert.Equal((40, 20, new Vector2(20, 10), new Vector2(0, 0)), (frame.Width, frame.Height, frame.Size, frame.Pivot));
        Assert.Equal(new Borders(3, 2, 1, 4), frame.Slice);
        Assert.Equal([255, 0, 0, 255], Pixel(frame, 10, 10));
        // Taken from the right half, which is blue at half opacity.
        byte[] half = Pixel(frame, 30, 10);
        Assert.InRange(half[2], 127, 128);
        // Blue equals opacity, so the colours are stored multiplied by it; otherwise blue would be
        // 255 here.
        Assert.Equal(half[2], half[3]);
        // Three pixels left of the frame the page still has the red of its edge, so that smoothing
        // at the border mixes in nothing foreign.
        Assert.Equal([255, 0, 0, 255], Pixel(frame, -3, 10));
    }

    [Fact]
    public void What_reaches_beyond_the_node_belongs_to_the_picture_but_not_to_its_size()
    {
        Source("plate", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 10" width="40" bleed="1 2 3 4" height="20">
            <rect x="-1" y="-2" width="24" height="16" fill="#000"/></svg>
            """);
        Assert.Empty(Build());

        var frame = Pictures.Open(Data).Find("plate")!;

        // A unit of the viewBox is 4 pixels here. The bleed adds 1 and 3 to the width and 2 and 4
        // to the height: (1 + 20 + 3) * 4 = 96 and (2 + 10 + 4) * 4 = 64. The size stays that of
        // the node.
        Assert.Equal((96, 64, new Vector2(40, 20)), (frame.Width, frame.Height, frame.Size));
        // Left, top, right and bottom, in units of the node: twice the numbers of the source, as
        // 20 units of the viewBox are shown 40 wide.
        Assert.Equal(new Borders(2, 4, 6, 8), frame.Bleed);
        // The rectangle reaches to the last corner of the bleed, so nothing may be cut off there.
        Assert.Equal(255, Pixel(frame, 95, 63)[3]);
    }

    [Fact]
    public void A_large_picture_is_drawn_where_there_is_something_to_see()
    {
        Source("tower", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 200" bleed="0 0 0 10">
            <rect x="40" y="5" width="30" height="195" fill="#000"/><rect y="150" width="300" height="50" fill="#000"/></svg>
            """);
        Assert.Empty(Build());
        var frame = Pictures.Open(Data).Find("tower")!;
        var painter = new Painter();

        painter.Picture(frame, Matrix4x4.Identity, Vector2.Zero, new(600, 400), new Color(1, 1, 1));

        // Two pixels a unit, shown at twice the size: a pixel for each unit, whichever rectangle shows it.
        Vector2 page = new(frame.Page.Width, frame.Page.Height), corner = new(frame.X, frame.Y);
        // A texel is a fraction of the page; times the page's size and less the frame's corner it
        // is a pixel of the frame. Places count upwards and pixels downwards, hence 400 - y.
        foreach (Vertex vertex in painter.Vertices)
            Assert.Equal(new Vector2(vertex.Place.X, 400 - vertex.Place.Y), Vector2.Round(vertex.Texel * page - corner));
        // The two shapes cover 60 x 390 and 600 x 100 pixels and share 60 x 100 of them, which
        // makes 77,400 of 600 x 420. That leaves room for strips somewhat larger than the shapes.
        Assert.InRange(frame.Strips.Sum(strip => strip.Area), 1, frame.Width * frame.Height / 2);
        // Tries one pixel in 25: whatever isn't clear has to lie in a strip, or it would be
        // missing on the screen.
        for (int x = 0; x < frame.Width; x += 5)
            for (int y = 0; y < frame.Height; y += 5)
                Assert.True(Pixel(frame, x, y)[3] == 0 || frame.Strips.Any(strip => strip.Holds(new Vector2(x, y))));
    }

    [Fact]
    public void Variants_draw_one_source_in_several_hues()
    {
        Source("Prefabs/Objects/ball", Square + """
            <variant name="ball_red" hue="red"/><variant name="ball_blue" hue="blue" width="20" height="20"/>
            <rect width="10" height="10" fill="$body"/></svg>
            """);
        Assert.Empty(Build());

        var pictures = Pictures.Open(Data);

        // A source with variants gives pictures under their names only, in the folder of the
        // source, and none under its own.
        Assert.Null(pictures.Find("Prefabs/Objects/ball"));
        Assert.Equal([0xF7, 0x30, 0x4A, 255], Pixel(pictures.Find("Prefabs/Objects/ball_red")!, 9, 9));
        // The variant's own width of 20 makes 40 pixels, so 39, 39 is its last corner; ball_red
        // keeps the 10 units of the source and has 20.
        Assert.Equal([0x3F, 0x90, 0xFA, 255], Pixel(pictures.Find("Prefabs/Objects/ball_blue")!, 39, 39));
    }

    [Fact]
    public void A_picture_with_several_names_lies_there_once()
    {
        Source("ball", Square + """<variant name="ball_red apple" hue="red"/><rect width="10" height="10" fill="$body"/></svg>""");
        File.WriteAllText(Path.Combine(_folder, "content", "art", "atlases.txt"), "alone: *");
        Assert.Empty(Build());

        var pictures = Pictures.Open(Data);

        // Compares the objects, not their content: both names have to lead to one texture, not to
        // two that look alike.
        Assert.Same(pictures.Find("apple")!.Page, pictures.Find("ball_red")!.Page);
    }

    [Fact]
    public void A_picture_inside_another_takes_its_values_and_its_haze()
    {
        // Drawn around 0, 0, so at="5 5" lays it over the whole square. It sets no $tone itself
        // and takes the one that the <picture> gives.
        Source("parts/dot",
            """<svg xmlns="http://www.w3.org/2000/svg" viewBox="-5 -5 10 10"><rect x="-5" y="-5" width="10" height="10" fill="$tone"/></svg>""");
        Source("near", Square + """<picture name="parts/dot" at="5 5" tone="#0A0000"/></svg>""");
        Source("far", Square + """<g haze=".5"><picture name="parts/dot" at="5 5" tone="#0A0000"/></g></svg>""");
        Assert.Empty(Build());

        var pictures = Pictures.Open(Data);

        Assert.Equal([10, 0, 0, 255], Pixel(pictures.Find("near")!, 5, 5));
        // The haze belongs to the group outside, yet it changes the colours of the picture within,
        // which stays opaque.
        Assert.Equal([122, 124, 108, 255], Pixel(pictures.Find("far")!, 5, 5));
    }

    [Theory]
    [InlineData("<rect fill='$bodi'/>", 2, "there is no value $bodi")]
    [InlineData("\n<picture name='parts/moon'/>", 3, "there is no picture \"parts/moon\"")]
    [InlineData("<picture name='a'/>", 2, "this picture contains itself")]
    [InlineData("<variant name='b' viewBox='9 9 0 0'/>", 2, "the picture has no viewBox=")]
    [InlineData("<figure name='dragon'/>", 2, "there is no figure \"dragon\"")]
    [InlineData("<circle body='1'/>", 2, "a body needs a hue")]
    [InlineData("<circle r='1o.5'/>", 2, "a number is missing or wrong")]
    [InlineData("<g body='1' hue='red'>\n<circle cx='5,5' r='3'/></g>", 3, "a number is missing or wrong")]
    [InlineData("<rect fill='up(#fff, #000)'/>", 2, "there is no gradient \"up\"")]
    [InlineData("<rect>", 2, "The 'rect' start tag")]
    [InlineData("<g>\n<rect filter='volume(x)'/></g>", 3, "a number is missing or wrong")]
    [InlineData("<g body='1' hue='red'>\n<circle r='5' outline='x'/></g>", 3, "a number is missing or wrong")]
    public void A_fault_names_file_and_line(string content, int line, string message)
    {
        Source("a", $"{Square}\n{content}</svg>");

        Assert.StartsWith($"{Path.Combine("art", "a.svg")}:{line}: {message}", Assert.Single(Build()));
        // After a fault no atlas may lie there for the game to load. The folder itself may be
        // missing, and GetFiles would throw then.
        Assert.False(Directory.Exists(Data) && Directory.GetFiles(Data, "*.atlas").Length > 0);
    }

    [Fact]
    public void The_mark_that_a_picture_is_open_in_an_editor_is_no_picture()
    {
        Source("a", Square + "</svg>");
        // The link ends in .svg like a source but leads to no file, so reading it would fail.
        File.CreateSymbolicLink(Path.Combine(_folder, "content", "art", ".#a.svg"), "maker@here.4711");
        Assert.Empty(Build());
    }

    [Theory]
    [InlineData("kit < 100,000: effects/*")]
    [InlineData("kit effects/*")]
    [InlineData("kit < 10 < 20: effects/*")]
    public void A_line_that_lays_no_pictures_on_a_texture_is_a_fault(string line)
    {
        Source("effects/small", Square + "</svg>");
        File.WriteAllText(Path.Combine(_folder, "content", "art", "atlases.txt"), $"# What lies together\n{line}\n");
        Assert.StartsWith($"{Path.Combine("art", "atlases.txt")}:2: ", Assert.Single(Build()));
    }

    [Fact]
    public void A_large_picture_needs_a_line_of_its_own()
    {
        Source("effects/small", Square + "</svg>");
        Source("effects/large", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 20"/>""");
        string atlases = Path.Combine(_folder, "content", "art", "atlases.txt");
        // The limit is an area in pixels: the small picture has 20 x 20 = 400 and fits, the large
        // one 60 x 40 = 2400 and does not.
        File.WriteAllText(atlases, "kit < 1000: effects/*");
        Assert.StartsWith($"{Path.Combine("art", "effects", "large.svg")}:1: \"effects/large\" has 60 x 40 pixels",
            Assert.Single(Build()));

        File.WriteAllText(atlases, "fair: effects/large\nkit < 1000: effects/*");
        Assert.Empty(Build());
    }

    [Fact]
    public void A_build_knows_whether_anything_has_changed_since_the_last_one()
    {
        Source("a", Square + "<rect width='10' height='10'/></svg>");
        var workshop = new Workshop(Path.Combine(_folder, "content"), Data);
        // Nothing has been built yet, so there is nothing that could be fresh.
        Assert.False(workshop.IsFresh);
        workshop.Run(new PictureKind());
        Assert.True(workshop.Finish());
        Assert.True(workshop.IsFresh);

        Source("a", Square + "<circle r='5'/></svg>");
        // The same workshop as before: it has to look at the sources anew at each question and
        // can't keep its last answer.
        Assert.False(workshop.IsFresh);
    }

    [Fact]
    public void Pictures_on_a_page_keep_their_distance()
    {
        var packer = new Packer(256, 256);
        // A fixed seed, so each run tries the same sizes and a failure can be repeated.
        var random = new Random(5);
        var places = new List<(int Page, int X, int Y, int W, int H)>();
        for (int i = 0; i < 200; i++)
        {
            // Next leaves out its upper end, so the sides are 1 to 19 steps long.
            int w = random.Next(1, 20) * Packer.Step, h = random.Next(1, 20) * Packer.Step;
            var (page, x, y) = packer.Place(w, h);
            // Two rectangles overlap when each begins before the other ends, both across and down.
            // Those that only touch are let through, as are equal places on different pages.
            Assert.DoesNotContain(places, other => other.Page == page
                && x < other.X + other.W && other.X < x + w && y < other.Y + other.H && other.Y < y + h);
            Assert.True(x + w <= 256 && y + h <= 256);
            places.Add((page, x, y, w, h));
        }
    }

    private string Data => Path.Combine(_folder, "data");

    /// <summary>
    /// The name is a path below content/art without its ending, as Find takes it too. A source of
    /// the same name is overwritten.
    /// </summary>
    private void Source(string name, string text)
    {
        string file = Path.Combine(_folder, "content", "art", name + ".svg");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private IReadOnlyList<string> Build()
    {
        var workshop = new Workshop(Path.Combine(_folder, "content"), Data);
        workshop.Run(new PictureKind());
        return workshop.Faults;
    }

    /// <summary>
    /// Counts x and y from the corner of the frame, not of the page, so a negative number reaches
    /// what lies around the picture.
    /// </summary>
    private static unsafe byte[] Pixel(PictureFrame frame, int x, int y)
    {
        byte[] pixel = [];
        frame.Page.Read((level, width, _, pixels) =>
        {
            // Level 0 is the page in full size, and each pixel has four bytes. With a page 256
            // wide and a frame at 8, 4, pixel 1, 2 begins at ((4 + 2) * 256 + 8 + 1) * 4 = 6180.
            // The bytes are copied, since the pointer is only good within the call.
            if (level == 0) pixel = new Span<byte>((byte*)pixels + ((frame.Y + y) * width + frame.X + x) * 4, 4).ToArray();
        });
        return pixel;
    }
}
