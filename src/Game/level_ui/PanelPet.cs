namespace ClientCore;

/// <summary>A pet on the panel above the board.</summary>
public static class PanelPet
{
    public static FigureVisual? Make(string name, Node place)
    {
        var pet = RPrefab.Instantiate(RPrefab.kPreFabDecroAnimPath, name, place)?.Get<FigureVisual>();
        if (pet != null) Fit(pet);
        return pet;
    }

    /// <summary>Gives a figure of the scene the size that it needs in a window.</summary>
    public static void Fit(FigureVisual pet)
    {
        if (pet is Figure) pet.Node.Scale = new(Camera.UnitsPerWorld, Camera.UnitsPerWorld, 1);
    }
}
