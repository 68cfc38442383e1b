/*
 * Writes a tiny content tree into a temporary folder, builds it, and checks either the finished
 * effect templates or the one fault that comes out. The constructor lays down a common part and
 * its picture; each test adds or replaces sources through Source and then calls Build. Folders and
 * loaded templates are static, so the class runs in the Stage collection and puts them back in
 * Dispose.
 */
using ContentBuilder;
using ContentBuilder.Art;
using ContentBuilder.Effects;
using Host;

namespace ContentTests;

[Collection("Stage")]
public sealed class EffectKindTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("effects").FullName;
    private readonly string _shipped = Files.Shipped, _templates = Template.Folder;

    public EffectKindTests()
    {
        World.Reset();
        Template.Forget();
        // The part leaves $body open, to be filled in by the hue of whoever uses it.
        Source("effects/parts.xml",
            """<Parts><Effect name="drops" sprite="effects/dot" count="9" life="1" colour="$body"/></Parts>""");
        Source("art/effects/dot.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><circle r="4"/></svg>""");
    }

    /// <summary>
    /// Runs after each case, passed or failed. The static folders get their old values back before
    /// the temporary folder is deleted, so that later tests do not look for files there.
    /// </summary>
    public void Dispose()
    {
        (Files.Shipped, Template.Folder) = (_shipped, _templates);
        Template.Forget();
        World.Reset();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void A_family_comes_from_one_source_and_leans_on_common_parts()
    {
        // Each variant becomes a template of its own, and its attributes fill the $ values. For
        // burst_blue, many="3" replaces the part's count of 9, life stays 1 from the part, and the
        // hue blue gives $body the colour 3F90FA.
        Source("effects/Prefabs/Effects/burst.xml", """
            <Node>
              <variant name="burst_blue" hue="blue" many="3"/>
              <variant name="burst_red" hue="red" many="4"/>
              <Effect base="drops" count="$many"/>
            </Node>
            """);
        Assert.Empty(Build());
        Effect blue = Template.Find("Prefabs/Effects/burst_blue")!.Node.GetBelow<Effect>()!;
        Effect red = Template.Find("Prefabs/Effects/burst_red")!.Node.GetBelow<Effect>()!;
        Assert.Equal((3, 4, 1f), (blue.Count, red.Count, blue.Life.X));
        Assert.Equal((Color.Parse("3F90FA"), Color.Parse("F7304A")), (blue.Color, red.Color));
        Assert.Equal("effects/dot", Assert.Single(blue.Frames).Name);
        // The source's own name is no template once it has variants.
        Assert.False(Template.Exists("Prefabs/Effects/burst"));
    }

    [Theory]
    [InlineData("<Effect base=\"smoke\"/>", "2: there is no part \"smoke\"")]
    [InlineData("\n<Effect colour=\"$many\"/>", "3: there is no value $many")]
    [InlineData("<Effect hue=\"red\" base=\"drops\"\ncount=\"1\"/>\n<Effect count=\"many\"/>", "4: count: ")]
    [InlineData("<Effect speed=\"2,5\"/>", "2: speed: ")]
    [InlineData("<Effect sprite=\"effects/nothing\"/>", "2: sprite: there is no picture effects/nothing")]
    public void A_fault_names_its_line_in_the_source(string effect, string message)
    {
        Source("effects/Prefabs/Effects/burst.xml", $"<Node>\n{effect}\n</Node>");
        // Single also makes sure that one mistake is not told twice.
        Assert.StartsWith($"{Path.Combine("effects", "Prefabs", "Effects", "burst.xml")}:{message}", Assert.Single(Build()));
    }

    [Fact]
    public void A_part_without_a_name_is_a_fault_of_its_line()
    {
        // Replaces the parts file that the constructor wrote.
        Source("effects/parts.xml", "<Parts>\n<Effect sprite=\"effects/dot\"/></Parts>");
        Assert.Equal($"{Path.Combine("effects", "parts.xml")}:2: a part needs a name", Assert.Single(Build()));
    }

    [Theory]
    [InlineData("<Effect name=\"soft\"/>\n<Effect name=\"soft\"/>", "templates/styles.xml:3: Effect has two styles \"soft\"")]
    [InlineData("<Effect name=\"soft\" style=\"soft\"/>", "templates/styles.xml:2: the style \"soft\" is based on itself")]
    [InlineData("<Effect name=\"soft\" count/>", "templates/styles.xml:2: ")]
    [InlineData("<Effect name=\"soft\" colour=\"F7304A99999\"/>", "effects/burst.xml:3: in styles.xml, colour: ")]
    public void A_mistake_in_the_styles_of_all_layouts_is_told(string styles, string message)
    {
        Source("templates/styles.xml", $"<Styles>\n{styles}</Styles>");
        Source("effects/burst.xml", "<Node>\n\n<Effect style=\"soft\"/></Node>");
        Assert.StartsWith(message, Assert.Single(Build()));
    }

    private void Source(string name, string text)
    {
        string file = Path.Combine(_folder, "content", name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private IReadOnlyList<string> Build()
    {
        var workshop = new Workshop(Path.Combine(_folder, "content"), Path.Combine(_folder, "data"));
        // Pictures come before the effects that name them: art/effects/dot.svg is the sprite
        // effects/dot. One workshop runs all three kinds, so its list holds the faults of each.
        workshop.Run(new PictureKind());
        workshop.Run(new EffectKind());
        workshop.Run(new Templates());
        return workshop.Faults;
    }
}
