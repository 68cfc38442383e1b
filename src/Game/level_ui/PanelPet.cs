namespace ClientCore;

/// <summary>A pet on the panel above the board.</summary>
public static class PanelPet
{
    // A picture of a pet that is so high shows it as large as its figure, with so much of the height below the feet.
    private const float FigureHeight = 257, BelowFeet = 0.0375f;

    public static FigureVisual? Make(string name, Node place)
    {
        var pet = RPrefab.Instantiate(RPrefab.kPreFabDecroAnimPath, name, place)?.Get<FigureVisual>();
        if (pet != null) Fit(pet);
        return pet;
    }

    /// <summary>The player's pet before a duel: its picture, or, as that wears nothing, the pet itself in its dress.</summary>
    public static void Portray(Picture image, int pet)
    {
        TablePet row = TableDB.Singleton.PetTable[pet];
        image.Frame = RTexture.LoadSprite(row.m_BattleImage);
        foreach (Node old in image.Node.Children.ToArray()) old.Destroy();
        image.Enabled = !DecorUtil.IsDressed(pet);
        if (image.Enabled || Make(row.m_PrefabName, image.Node) is not { } figure) return;
        DecorUtil.DressAsOwn(figure, pet);
        float height = image.Rect.Size.Y, size = height / FigureHeight;
        figure.Node.Scale *= new Vector3(size, size, 1);
        figure.Node.LocalPosition = new(0, height * (BelowFeet - 0.5f), 0);
    }

    /// <summary>Gives a figure of the scene the size that it needs in a window.</summary>
    public static void Fit(FigureVisual pet)
    {
        if (pet is Figure) pet.Node.Scale = new(Camera.UnitsPerWorld, Camera.UnitsPerWorld, 1);
    }
}
