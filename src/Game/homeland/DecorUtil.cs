namespace ClientCore;

/// <summary>
/// Dresses pets. What the player has put on a pet shows on every figure of its kind from the next set-up pose on; what is
/// only tried on, and what a neighbour's pet wears, belongs to one figure and leaves it with <see cref="DressAsOwn"/>.
/// </summary>
public static class DecorUtil
{
    /// <summary>Where a figure holds what it eats.</summary>
    public const string Bite = "food";

    private const string Pictures = "figures/dress/";
    private const float BiteSize = 0.6f;

    // A picture of a pet that is so high shows it as large as its figure, with so much of the height below the feet.
    private const float FigureHeight = 257, BelowFeet = 0.0375f;

    /// <summary>Puts an item on, in place of what is worn there; saved, the player's pet keeps it.</summary>
    public static void EquipDecor(FigureVisual anim, int petID, int itemID, bool isSave, bool isOtherHome)
    {
        if (Find(itemID, "equipItem") is not { } item) return;
        if (!HasSlot(anim.Data, item, "EquipDecor")) return;
        if (Picture(item) is not { } picture) return;

        bool keep = isSave && !isOtherHome;
        if (WornLike(item, petID) is { } old)
        {
            if (old.m_SlotName != item.m_SlotName && HasSlot(anim.Data, old, "EquipDecor")) Empty(anim, old, keep);
            if (keep) GameRecord.Pets.unloadItem(petID, old.m_ID);
        }
        if (!keep)
        {
            anim.Puppet.Wear(item.m_SlotName, picture);
            return;
        }
        GameRecord.Pets.equipItem(petID, itemID);
        anim.Data.Worn[item.m_SlotName] = picture;
        ShowSaved(anim, item);
    }

    /// <summary>Takes an item off for good.</summary>
    public static void UnloadDecor(FigureVisual anim, int petID, int itemID)
    {
        if (Find(itemID, "UnloadDecor") is not { } item) return;
        GameRecord.Pets.unloadItem(petID, itemID);
        if (HasSlot(anim.Data, item, "UnloadDecor")) Empty(anim, item, keep: true);
    }

    /// <summary>
    /// Shows one figure without the given items, or without all that the player's pet wears. The pet keeps them.
    /// </summary>
    public static void UnloadBossAllDecor(FigureVisual anim, int petID, int[]? dressItem)
    {
        foreach (int id in dressItem ?? WornBy(petID))
            if (id > 0 && Find(id, "UnloadDecor") is { } item && HasSlot(anim.Data, item, "UnloadDecor"))
                Empty(anim, item, keep: false);
    }

    /// <summary>Makes a figure wear what the player's pet wears, and nothing else.</summary>
    public static void DressAsOwn(FigureVisual anim, int petID)
    {
        foreach (FigureSlot slot in anim.Data.Slots) anim.Puppet.TakeOff(slot.Name);
        Dress(anim.Data, petID);
        anim.SetupPose();
    }

    /// <summary>
    /// Every kind wears what the player's pet wears, and nothing that another player has put on it: also where it only looks into
    /// a window, before it was seen on the map or at home.
    /// </summary>
    public static void DressAll()
    {
        foreach (TablePet pet in TableDB.Singleton.PetTable.Rows)
            if (KindOf(pet) is { } kind) Dress(kind, pet.m_ID);
    }

    /// <summary>Lets a figure eat that food until it is taken off; by itself each eats an apple.</summary>
    public static void Serve(FigureVisual anim, PictureFrame? food)
    {
        if (food is not null) anim.Puppet.Replace(Bite, food with { Size = food.Size * BiteSize });
    }

    /// <summary>Does the player's pet wear anything?</summary>
    public static bool IsDressed(int petID) => WornBy(petID).Any(id => id > 0);

    /// <summary>Puts the figure of a pet that wears something on its card, whose picture knows no dress.</summary>
    /// <returns>Whether it wears anything.</returns>
    public static bool ShowDressed(FigurePicture figure, TablePet pet)
    {
        figure.Node.Active = IsDressed(pet.m_ID);
        if (figure.Node.Active && KindOf(pet) is { } kind) figure.Data = kind;
        figure.SetupPose();
        return figure.Node.Active;
    }

    /// <summary>Shows the player's pet: its picture, or, as that wears nothing, the pet itself in its dress.</summary>
    public static void Portray(Picture image, TablePet pet, string picture)
    {
        image.Frame = RTexture.LoadSprite(picture);
        FigurePicture figure = image.Node.GetBelow<FigurePicture>() ?? new Node("dressed", image.Node).Add<FigurePicture>();
        image.Enabled = !ShowDressed(figure, pet);
        float height = image.Rect.Size.Y, size = height / FigureHeight;
        figure.Node.Scale = new(size, size, 1);
        figure.Node.LocalPosition = new(0, height * (BelowFeet - 0.5f), 0);
    }

    private static FigureData? KindOf(TablePet pet) =>
        FigureLibrary.Shipped.Find($"{RPrefab.kPreFabDecroAnimPath}/{pet.m_PrefabName}");

    private static void Dress(FigureData kind, int petID)
    {
        kind.Worn.Clear();
        foreach (int id in WornBy(petID))
            if (id > 0 && Find(id, "equipItem") is { } item && HasSlot(kind, item, "EquipDecor"))
                kind.Worn[item.m_SlotName] = Picture(item);
    }

    private static int[] WornBy(int petID) => GameRecord.Pets.petDict.GetValueOrDefault(petID)?.dressItem ?? [];

    private static PictureFrame? Picture(TableItem item) => RTexture.LoadSprite(Pictures, item.m_AtlasName);

    // What the player's pet wears in the place that the item takes.
    private static TableItem? WornLike(TableItem item, int petID) =>
        WornBy(petID).ElementAtOrDefault(item.m_DressType - 1) is > 0 and var worn ? Find(worn, "EquipDecor") : null;

    private static void Empty(FigureVisual anim, TableItem item, bool keep)
    {
        if (!keep)
        {
            anim.Puppet.Wear(item.m_SlotName, null);
            return;
        }
        anim.Data.Worn.Remove(item.m_SlotName);
        ShowSaved(anim, item);
    }

    private static void ShowSaved(FigureVisual anim, TableItem item)
    {
        anim.Puppet.TakeOff(item.m_SlotName);
        anim.SetupPose();
    }

    private static TableItem? Find(int itemID, string asking)
    {
        if (TableDB.Singleton.ItemTable.Find(itemID) is { } item) return item;
        ToolsFunctions.LogError($"DecorUtil {asking} error ItemTable dose not contain itemID : {itemID}");
        return null;
    }

    private static bool HasSlot(FigureData kind, TableItem item, string asking)
    {
        if (kind.Slot(item.m_SlotName) >= 0) return true;
        ToolsFunctions.LogError($"DecorUtil {asking} error dose not find slot slotName : {item.m_SlotName}");
        return false;
    }
}
