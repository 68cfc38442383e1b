namespace ContentBuilder;

/// <summary>One kind of content: reads its folder of the workshop's source and writes what the game loads.</summary>
public interface IKind
{
    string Name { get; }
    void Build(Workshop workshop);
}

/// <summary>All kinds, in the order in which they are built: who checks references comes after what is referred to.</summary>
public static class Kinds
{
    private static readonly Figures.FigureKind Drawn = new();
    private static readonly Tables.TableKind Counted = new();

    public static readonly IKind[] All =
    [
        new Lasting("art", ["art", "figures"], Drawn, new Art.PictureKind(Drawn)),
        new Sounds.SoundKind(),
        Counted,
        new Effects.EffectKind(),
        new Templates(),
        new Configuration(),
        new LevelKind(Counted),
        new Tables.NameCheck(Counted),
        new Tables.SoundCheck(Counted),
    ];
}
