/*
 * Builds small figures from source texts in a temporary folder and checks what comes out: a puppet
 * made of a figure and its base, or the fault that the build tells. The constructor lays down the
 * figure "animal" for each case, and Source adds the files of the case itself. Build then runs the
 * figures and after them the pictures, and returns the faults of both. The results in Data can be
 * read only after it.
 */
using ContentBuilder;
using ContentBuilder.Figures;
using Host;

namespace ContentTests;

public sealed class FigureTests : IDisposable
{
    /// <summary>
    /// The colour $fur is an attribute of the root, which a figure based on this one can set anew.
    /// armR has no drawing of its own and is there only as the mirror of armL.
    /// </summary>
    private const string Animal = """
        <svg xmlns="http://www.w3.org/2000/svg" fur="#b9703c" cut="1">
          <g id="body" at="200,300"><soft c="$fur" p="200,200 240,250 200,300 160,250"/></g>
          <g id="armL" at="160,240"><path p="100,220 150,220 150,240 100,240" fill="#ff0000"/></g>
          <g id="armR" mirror="armL"/>
        </svg>
        """;

    /// <summary>
    /// xUnit makes a new object for each case, so no case sees the files of another.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("figures").FullName;

    public FigureTests()
    {
        Source("animal.svg", Animal);
        Source("animal.rig", "bone body -\nbone armL body\nbone armR body\n");
        // The 1 behind the name is the length of the animation, which the first test reads again
        // through an alias.
        Source("animal.anim", "anim stand 1\nbody.y 0:0 .5:4 1:0\n");
        Source("face.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\"/>");
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_figure_takes_over_what_it_does_not_draw_itself()
    {
        // The hat needs bone="body", as there is no bone of the name hat; without it the build
        // would tell a fault.
        Source("Prefabs/cat.svg",
            """<svg xmlns="http://www.w3.org/2000/svg" base="animal" fur="#00ff00"><g id="hat" bone="body" over="armR"><path p="190,180 210,180 200,190" fill="$fur"/></g></svg>""");
        // Many editors leave the last line without an end.
        Source("Prefabs/cat.rig", "bone tail body");
        Source("Prefabs/cat.anim", "alias cat_stand stand");

        Assert.Empty(Build());
        var figures = new FigureLibrary(Path.Combine(Data, "figures"), Pictures.Open(Data).Find);
        var cat = new Puppet(figures.Find("Prefabs/cat")!);
        cat.Play("cat_stand");
        // The slots of the base keep their order, and the hat follows armR, which its over= names.
        Assert.Equal(["body", "armL", "armR", "hat"], cat.Data.Slots.Select(slot => slot.Name));
        Assert.Equal(1, cat.Length("cat_stand"));

        // The mirrored arm stands as far on the other side, and each picture lies where it was drawn.
        FigurePart left = cat.Parts[1], right = cat.Parts[2];
        // armL is drawn from 100 to 150, so its middle is 125. That is 75 to the left of the body
        // at 200, and the mirrored arm has to lie 75 to the right of it, at 275.
        Assert.Equal(125, Middle(left), 2f);
        Assert.Equal(275, Middle(right), 2f);
    }

    [Theory]
    [InlineData("<g id=\"body\"><soft c=\"$fur\" p=\"1,1 2,2 3\"/></g>", "2: \"3\" is no point")]
    [InlineData("<g id=\"body\"><soft c=\"$skin\" p=\"1,1 2,2 3,3\"/></g>", "2: there is no colour $skin")]
    [InlineData("<g id=\"hat\" over=\"head\"/>", "2: there is no group of the name that \"over\" or \"under\" gives")]
    [InlineData("<g id=\"hat\"/>", "1: slot hat has no bone hat")]
    [InlineData("<g id=\"body\">", "3: ")]
    public void A_fault_names_its_place(string content, string message)
    {
        Source("Prefabs/cat.svg", $"<svg xmlns=\"http://www.w3.org/2000/svg\" base=\"animal\">\n{content}\n</svg>");
        // Only the beginning is compared, because the words after "3: " come from the XML reader.
        Assert.StartsWith($"{Path.Combine("figures", "Prefabs", "cat.svg")}:{message}", Assert.Single(Build()));
    }

    [Theory]
    [InlineData("Prefabs/cat.svg", " base=\"Prefabs/cat\">", "1: this figure is based on itself")]
    [InlineData("dress.svg", ">\n<g><path p=\"0,0 20,0 10,20\" fill=\"#ff0000\"/></g>", "2: an item of dress needs an id")]
    public void A_slip_in_the_names_is_a_fault(string file, string content, string message)
    {
        // The content begins inside the root tag, so each case has to close that tag with its own
        // ">".
        Source(file, $"<svg xmlns=\"http://www.w3.org/2000/svg\"{content}</svg>");
        Assert.Equal($"{Path.Combine("figures", file)}:{message}", Assert.Single(Build()));
    }

    [Theory]
    [InlineData("<g id\"body\"/>")]
    [InlineData("<g id=\"body\"><soft c=\"$skin\" p=\"1,1 2,2 3,3\"/></g>")]
    public void A_fault_in_a_figure_that_a_picture_shows_is_told_once(string content)
    {
        Source("Prefabs/cat.svg", $"<svg xmlns=\"http://www.w3.org/2000/svg\" base=\"animal\">\n{content}\n</svg>");
        // The name leads out of "figures" into "art" beside it, where the pictures have their
        // sources.
        Source("../art/card.svg",
            """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 9 9"><figure name="Prefabs/cat"/></svg>""");
        // The card shows the broken figure, yet it adds no second fault of its own: Single fails
        // on two. This holds for XML that can't be read as well as for a colour that is missing.
        Assert.StartsWith($"{Path.Combine("figures", "Prefabs", "cat.svg")}:2: ", Assert.Single(Build()));
    }

    [Fact]
    public void A_fault_in_an_animation_names_its_line()
    {
        Source("Prefabs/cat.svg", "<svg xmlns=\"http://www.w3.org/2000/svg\" base=\"animal\"/>");
        Source("Prefabs/cat.anim", "anim run 1\nleg.x 0:1\n");
        // The cat has only the bones of its base, which are body, armL and armR.
        Assert.Equal($"{Path.Combine("figures", "Prefabs", "cat.anim")}:2: there is no bone leg", Assert.Single(Build()));
    }

    /// <summary>
    /// How far to the right the middle of a picture lies, wherever its pivot is: the step from
    /// pivot to middle goes through the matrix of the part.
    /// </summary>
    private static float Middle(FigurePart part) =>
        System.Numerics.Vector2.Transform((new System.Numerics.Vector2(0.5f) - part.Picture.Pivot) * part.Picture.Size,
            part.Matrix).X;

    private string Data => Path.Combine(_folder, "data");

    private void Source(string name, string text)
    {
        string file = Path.Combine(_folder, "content", "figures", name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>
    /// The figures run first, because the picture kind is given them to draw those that a picture
    /// shows. Both tell their faults to the same workshop.
    /// </summary>
    private IReadOnlyList<string> Build()
    {
        var workshop = new Workshop(Path.Combine(_folder, "content"), Data);
        var figures = new FigureKind();
        workshop.Run(figures);
        workshop.Run(new ContentBuilder.Art.PictureKind(figures));
        return workshop.Faults;
    }
}
