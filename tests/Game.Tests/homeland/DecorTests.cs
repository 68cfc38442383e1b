/*
 * Tests that the figures of a pet and the record agree on what it wears. Get takes a figure from
 * the pool, dressed in the pet's own things or in the list it is given. Worn reads the dress from
 * the parts of the puppet, and Own reads the record. Putting something on changes the figure at
 * hand at once; other figures of the pet follow when SetupPose runs or when they are taken anew.
 */
namespace GameTests;

public class DecorTests : WindowStage
{
    private const int Panda = 9, Rabbit = 11, StrawHat = 3001, PartyHat = 3002, RoundGlasses = 3011;

    public DecorTests()
    {
        foreach (int item in (int[])[StrawHat, PartyHat, RoundGlasses]) GameRecord.Items.addItem(item, 1);
        GameRecord.Pets.obtainPet(Panda);
    }

    private static FigureVisual Get(int pet, int[]? dress = null) =>
        PrefabPoolManager.Singleton.GetAnimation(TableDB.Singleton.PetTable[pet].m_PrefabName, dress)!.Get<FigureVisual>()!;

    /// <summary>
    /// Sorted, so the order of the parts doesn't matter: a party hat and round glasses read "party
    /// round".
    /// </summary>
    private static string Worn(FigureVisual figure) => string.Join(' ',
        figure.Puppet.Parts.ToArray().Select(part => part.Picture.Name).Where(name => name.StartsWith("figures/dress/"))
            .Select(Path.GetFileName).Order());

    private static int[] Own => GameRecord.Pets.petDict[Panda].dressItem;

    [Fact]
    public void What_is_put_on_for_good_shows_on_every_figure_of_the_pet()
    {
        FigureVisual onMap = Get(Panda), inAlbum = Get(Panda);
        // The fourth argument decides whether the record changes: true stores the item for the
        // pet, false only tries it on.
        DecorUtil.EquipDecor(inAlbum, Panda, StrawHat, true, false);
        DecorUtil.EquipDecor(inAlbum, Panda, RoundGlasses, true, false);
        DecorUtil.EquipDecor(inAlbum, Panda, PartyHat, true, false);
        // The party hat has replaced the straw hat in the first slot. The other figure stays bare
        // until SetupPose reads the record again.
        Assert.Equal(("party round", ""), (Worn(inAlbum), Worn(onMap)));
        onMap.SetupPose();
        Assert.Equal(("party round", "party round"), (Worn(onMap), Worn(Get(Panda))));
        Assert.Equal([PartyHat, RoundGlasses, 0], Own);
        // There is one of each: the straw hat is back in stock and the party hat is in use.
        Assert.Equal((1, 0), (GameRecord.Pets.getLeftEquipmentCount(StrawHat), GameRecord.Pets.getLeftEquipmentCount(PartyHat)));

        DecorUtil.UnloadDecor(inAlbum, Panda, PartyHat);
        onMap.SetupPose();
        Assert.Equal(("round", "round"), (Worn(inAlbum), Worn(onMap)));
        Assert.Equal([0, RoundGlasses, 0], Own);
    }

    /// <summary>Whether it was seen at home before or not, and whoever has played before.</summary>
    [Fact]
    public void A_pet_that_looks_into_a_window_wears_what_is_its_own()
    {
        GameRecord.Pets.equipItem(Panda, StrawHat);
        PrefabPoolManager.Singleton.InitMap();
        // Made straight from the prefab and not by Get, so the figure has to find the pet's dress
        // by itself.
        var guest = RPrefab.Instantiate(RPrefab.kPreFabDecroAnimPath, "xiongmao", WindowRoot.current!.Node)!.Get<FigureVisual>()!;
        Assert.Equal("straw", Worn(guest));

        DecorUtil.EquipDecor(Get(Panda), Panda, PartyHat, true, false);
        Assert.Equal("party", WornNextTime());
        // The record is dropped, and with it the dress, so the guest comes back bare.
        GameRecord.Singleton.Forget(comesBack: true);
        Assert.Equal("", WornNextTime());

        // Switching the node off and on makes the figure look up its dress again.
        string WornNextTime()
        {
            guest.Node.Active = false;
            guest.Node.Active = true;
            return Worn(guest);
        }
    }

    [Fact]
    public void Trying_on_and_visiting_change_nothing_that_the_player_owns()
    {
        DecorUtil.EquipDecor(Get(Panda), Panda, StrawHat, true, false);
        FigureVisual tried = Get(Panda), visited = Get(Panda, [PartyHat, 0, 0]), bare = Get(Panda, [0, 0, 0]),
            stranger = Get(Rabbit, [PartyHat, 0, 0]);
        // False, so the glasses join the straw hat on this figure only and Own keeps the hat
        // alone.
        DecorUtil.EquipDecor(tried, Panda, RoundGlasses, false, false);
        visited.SetupPose();
        Assert.Equal(("round straw", "party", "", "party"), (Worn(tried), Worn(visited), Worn(bare), Worn(stranger)));
        Assert.Equal([StrawHat, 0, 0], Own);

        foreach (FigureVisual figure in (FigureVisual[])[tried, visited, bare, stranger])
            PrefabPoolManager.Singleton.DesSpawnAnimation(figure.Node);
        // Three pandas are taken at once, as many as went back. None may still wear what was tried
        // on, the dress of the visit or nothing, and the rabbit has to be bare again.
        Assert.Equal(("straw", "straw", "straw", ""), (Worn(Get(Panda)), Worn(Get(Panda)), Worn(Get(Panda)), Worn(Get(Rabbit))));
    }

    [Fact]
    public void A_boss_shows_none_of_it()
    {
        DecorUtil.EquipDecor(Get(Panda), Panda, StrawHat, true, false);
        FigureVisual boss = Get(Panda);
        DecorUtil.UnloadBossAllDecor(boss, Panda, null);
        // SetupPose dresses other figures from the record, but must not give the boss his hat
        // back.
        boss.SetupPose();
        Assert.Equal(("", "straw"), (Worn(boss), Worn(Get(Panda))));
    }

    [Fact]
    public void An_unknown_item_is_logged_and_nothing_else_happens()
    {
        // There is no row for 999999. Both calls have to return without touching a slot, and the
        // error names the id.
        FigureVisual panda = Get(Panda);
        DecorUtil.EquipDecor(panda, Panda, 999999, true, false);
        DecorUtil.UnloadDecor(panda, Panda, 999999);
        Assert.Equal([0, 0, 0], Own);
        Assert.Contains("DecorUtil equipItem error ItemTable dose not contain itemID : 999999", ReadLog(LogLevel.Error));
    }
}
