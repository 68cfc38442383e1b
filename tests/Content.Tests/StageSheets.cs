/*
 * Puts effects and figures into the host's world, lets time pass and counts the rectangles that
 * the composer hands to the painter. Most of the work is done by Sheet: a test gives it names, a
 * way to make a node from a name and a check of the counts, and it draws one row of pictures for
 * each name. Other checks compare the tables with the built templates and figures without drawing.
 * Everything is read from build/data, so the content must have been built before these tests run.
 */
using System.Numerics;
using Host;
using SkiaSharp;

namespace ContentTests;

/// <summary>Tests that use the one world of the host run one after another.</summary>
[CollectionDefinition("Stage", DisableParallelization = true)]
public class StageCollection;

/// <summary>
/// Plays every figure and every effect of the game, checks that it can be seen, and leaves strips of it in build/sheets.
/// </summary>
[Collection("Stage")]
public sealed class StageSheets : IDisposable
{
    /// <summary>
    /// Side of one picture in pixels. A sheet has one column more than moments, for the names.
    /// </summary>
    private const int Tile = 150;
    private const string Folder = "Prefabs/Animations/shizhuang/";
    /// <summary>
    /// Seconds since the node was made. They must ascend, since Sheet can only step the world
    /// forward.
    /// </summary>
    private static readonly float[] Moments = [.03f, .1f, .2f, .35f, .5f, .75f, 1.2f, 2.2f];

    private readonly Painter _painter = new();
    private readonly Composer _composer = new();

    /// <summary>
    /// Runs before every test: it starts from a reset world, and templates remembered from before
    /// are forgotten once the folder is set. The camera comes last, as the reset would not leave it
    /// standing for certain.
    /// </summary>
    public StageSheets()
    {
        World.Reset();
        Files.Shipped = Repository.Data;
        Template.Folder = Path.Combine(Repository.Data, "templates");
        Template.Forget();
        new Node("Camera") { Tag = "MainCamera" }.Add<Camera>();
    }

    public void Dispose() => World.Reset();

    [Fact, Trait("Speed", "Slow")]
    public void Every_effect_can_be_seen_and_is_no_burden()
    {
        // The order in which a folder lists its files isn't fixed; sorted names put the same
        // effects on the same sheet everywhere.
        string[] names = [.. Directory.GetFiles(Path.Combine(Template.Folder, "Prefabs", "Effects"), "*.xml")
            .Select(file => Path.GetFileNameWithoutExtension(file)!).Order(StringComparer.Ordinal)];
        // Sixteen effects make a sheet, named after its first: 40 effects would give sheets of 16,
        // 16 and 8. Each must draw something at one moment at least and stay below 250 rectangles
        // at all of them.
        foreach (string[] page in names.Except(["empty"]).Chunk(16))
            Sheet("effects", page[0], page, name => Template.Find($"Prefabs/Effects/{name}")!.Instantiate(),
                (name, drawn) => Assert.True(drawn.Max() is > 0 and < 250, $"{name} draws {drawn.Max()} rectangles"));
    }

    [Fact]
    public void Every_effect_that_the_game_asks_for_is_there()
    {
        // Endings for the six colours, in two spellings; which one a row uses depends on its id.
        string[] words = ["lan", "lv", "cheng", "zi", "hong", "huang"],
            colours = ["blue", "green", "orange", "purple", "red", "yellow"];
        // The first two lines hold the names and types of the columns.
        foreach (string line in File.ReadLines(Path.Combine(Repository.Content, "tables", "PieceEffect.tab")).Skip(2))
        {
            if (line.StartsWith('#')) continue;
            string[] cells = line.Split('\t');
            // Some rows stand for several effects. If the third cell is 'pop', row 114 asks for
            // pop and pop_1, row 53 for pop1 to pop6, and a row not listed here for pop alone.
            string[] names = cells[0] switch
            {
                "16" or "22" => [.. words.Select(word => $"{cells[2]}_{word}")],
                "20" or "47" => [.. colours.Select(colour => $"{cells[2]}_{colour}")],
                "53" => [.. Enumerable.Range(1, 6).Select(layers => cells[2] + layers)],
                "114" => [cells[2], cells[2] + "_1"],
                _ => [cells[2]],
            };
            Assert.All(names,
                name => Assert.True(Template.Exists($"Prefabs/Effects/{name}"), $"row {cells[0]} has no effect {name}"));
        }
        // Up to the first slash this is the template, after it the path of a node inside:
        // 'rocket_cloud/E_huojianyun/yun_02' looks for E_huojianyun/yun_02 in rocket_cloud.
        foreach (string path in (string[])["E_huojian/E_huojian/blue_fish", "E_huojian_b/E_huojian/blue_fish",
            "E_huojian_hengshu/blue_fish",
            "rocket_cloud/E_huojianyun/yun_02", "frog_idle/heiqiu-heiqiu_budong_01", "honey_fly/E_guojiang_juji_fei",
            "cupcake_crush_1/E_baopoxiaoguo"])
            Assert.NotNull(Template.Find($"Prefabs/Effects/{path.Split('/')[0]}")!.Node.Find(path[(path.IndexOf('/') + 1)..]));
    }

    [Fact, Trait("Speed", "Slow")]
    public void Every_figure_can_be_seen()
    {
        string folder = Path.Combine(Repository.Data, "figures", "Prefabs");
        var shared = FigureLibrary.Shipped.Find("Prefabs/Animations/tuzi")!.Rig.Motions.Keys;
        // Motions drawn so far, over all figures. Add is false for a name that is already in, so a
        // motion found in several figures is drawn only with the first of them in the sorted
        // order.
        HashSet<string> played = [];
        foreach (string file in Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/');
            FigureData data = FigureLibrary.Shipped.Find("Prefabs/" + name)!;
            // What all animals can do is played by one of them.
            string[] own = [.. (name == "Animations/tuzi" ? shared : data.Rig.Motions.Keys.Except(shared)).Where(played.Add)];
            // A figure with no motion left to show still gets a row with its first one, so that
            // every figure is seen at least once.
            Sheet("figures", name.Replace('/', '-'), own.Length > 0 ? own : [data.Rig.Motions.Keys.First()], motion =>
            {
                var figure = new Figure { Data = data, StartAnimation = motion };
                new Node(motion) { Position = new Vector3(0, -0.8f, 0) }.Add(figure);
                return figure.Node;
            }, (motion, drawn) => Assert.True(drawn.Max() > 0, $"{name} can't be seen in {motion}"));
        }
    }

    [Fact]
    public void Every_pet_has_a_pastime_of_its_own()
    {
        string[] pets =
            [.. File.ReadLines(Path.Combine(Repository.Content, "tables", "Pet.tab")).Skip(2).Select(line => line.Split('\t'))
                .Where(cells => cells[6] != "0").Select(cells => cells[5])];
        // The values of a pet's curves, written one after another, stand for its pastime; two pets
        // with the same text would make the count of distinct ones too small.
        Assert.Equal(pets.Length,
            pets.Select(pet => string.Join(' ', Pastime(pet).Curves.Select(curve => curve.At(1, 3, false)))).Distinct().Count());
        // Stricter than for the other figures: a pet must be visible at each of these ten moments,
        // not just at one.
        Sheet("figures", "pastimes", pets, pet =>
        {
            var figure = new Figure { Data = FigureLibrary.Shipped.Find(Folder + pet)!, StartAnimation = "pastime" };
            new Node(pet) { Position = new Vector3(0, -0.85f, 0), Scale = new(0.78f, 0.78f, 1) }.Add(figure);
            return figure.Node;
        }, (pet, drawn) => Assert.True(drawn.Min() > 0, pet), [.2f, .5f, .8f, 1.1f, 1.4f, 1.7f, 2, 2.3f, 2.6f, 3]);

        static FigureMotion Pastime(string pet) => FigureLibrary.Shipped.Find(Folder + pet)!.Motion("pastime");
    }

    // One row for each name: what it shows at the moments, with the number of rectangles drawn for them.
    private void Sheet(string kind, string file, string[] names, Func<string, Node> make, Action<string, int[]> check,
        float[]? moments = null)
    {
        // Rows share one world, so each node is destroyed before the next is made. The check
        // follows its row, and if it fails, the sheet is not written.
        moments ??= Moments;
        using SKSurface surface = SKSurface.Create(new SKImageInfo(Tile * moments.Length + Tile, Tile * names.Length));
        SKCanvas canvas = surface.Canvas;
        canvas.Clear(SKColor.Parse("B5E3E4"));
        using var sheet = new SheetCanvas(canvas);
        using var font = new SKFont(SheetCanvas.Typeface, 12);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (int row = 0; row < names.Length; row++)
        {
            canvas.DrawText(names[row], 4, row * Tile + Tile / 2, SKTextAlign.Left, font, ink);
            Node node = make(names[row]);
            var drawn = new int[moments.Length];
            float now = 0;
            for (int i = 0; i < moments.Length; i++)
            {
                // Goes on from the moment before and stops at the first step that reaches the next
                // one, so a picture is late by less than a step.
                for (; now < moments[i]; now += Clock.RealDelta) World.Step();
                // Without this the count would take in what was composed for earlier moments.
                _painter.Clear();
                _composer.Compose(_painter);
                // A rectangle has four corners: 8 vertices are 2 rectangles.
                drawn[i] = _painter.Vertices.Length / 4;
                canvas.Save();
                // Keeps large effects out of the neighbouring pictures and leaves a line of one
                // pixel between them.
                canvas.ClipRect(SKRect.Create((i + 1) * Tile, row * Tile, Tile - 1, Tile - 1));
                // The middle of the design area goes to the middle of the picture: the first one
                // of the first row is centred at (225, 75).
                sheet.Draw(_painter, Camera.Area / 2, new SKPoint((i + 1.5f) * Tile, (row + 0.5f) * Tile), 0.7f);
                canvas.Restore();
            }
            node.Destroy();
            // One more step lets the world finish with the destroyed node before the next row
            // begins.
            World.Step();
            check(names[row], drawn);
        }
        string folder = Path.Combine(Repository.Root, "build", "sheets", kind);
        Directory.CreateDirectory(folder);
        using FileStream output = File.Create(Path.Combine(folder, file + ".jpg"));
        surface.Snapshot().Encode(SKEncodedImageFormat.Jpeg, 92).SaveTo(output);
    }
}
