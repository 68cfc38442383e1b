/*
 * Checks the game's tables in two ways. One half copies them to a temporary folder, puts in a
 * mistake, builds them and looks for the fault that names it. The other half loads the built
 * tables through Load into the single TableDB and compares them with each other: prices with the
 * worth of packs, awards with what they pay for, descriptions with where things are really found.
 * That half reads build/data, so the content must have been built before.
 */
using ClientCore;
using ContentBuilder;
using ContentBuilder.Tables;
using Host;

namespace ContentTests;

// The tables that the game has loaded are one for all: who loads others must be alone with them.
[Collection("Tables")]
public sealed class TableTests : IDisposable
{
    /// <summary>
    /// Stands in for the content folder, with the tables below it, and takes what is built from
    /// them in data.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("tables").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// Each case names a table, a piece of its text, what is put in its place and how the fault
    /// must end. A '#' at the start of a line strikes the row out, so a table of 8 rows has 7. A
    /// wrong id may be noticed only at the row after it: when 2 becomes 4, it is 3 that does not
    /// come after 4.
    /// </summary>
    [Theory]
    [InlineData("Award.tab", "\t10000\t", "\t4711\t", "m_ItemGroupID: AwardItemGroup.tab has no row 4711")]
    [InlineData("Goods.tab", "\t10012\t21003\t", "\t10012\t3\t", "m_ItemID: Award.tab has no row 3")]
    [InlineData("Goods.tab", "\t10000\t7\t", "\t10000\t8\t", "m_ItemID: Gift.tab has no row 8")]
    [InlineData("Goods.tab", "\t2\t6\t", "\t2\t10\t", "m_ItemID: Item.tab has no row 10")]
    [InlineData("Pet.tab", "\n20\tGrumble", "\n30\tGrumble", "m_ID: Avatar.tab has no row 30")]
    [InlineData("SignNew.tab", "\t330117\t", "\t33017\t", "m_SignItemID: Award.tab has no row 33017")]
    [InlineData("AudioEvent.tab", "\n96\t200\t800\t2\t", "\n96\t200\t800\t3\t", "m_busGroup: AudioBus.tab has no row 3")]
    [InlineData("Scene.tab", "\n2\t2\t", "\n4\t2\t", "id 3 does not come after 4")]
    [InlineData("Scene.tab", "\n2\t2\t", "\n2\ttwo\t", "m_SceneType: \"two\" is no INT")]
    [InlineData("Scene.tab", "\n2\t2\t", "\n2\t2\t2\t", "4 cells in place of 3")]
    [InlineData("Scene.tab", "m_SceneType\tm_SceneName", "m_SceneName\tm_SceneType",
        "m_SceneName stands in the place of m_SceneType")]
    [InlineData("Scene.tab", "INT\tINT\tSTRING", "INT\tINT\tINT", "the columns are m_ID:INT m_SceneType:INT m_SceneName:STRING")]
    [InlineData("Message.tab", "E_DRESS_NONE", "E_LOGOUT_MESSAGE", "this name is taken")]
    [InlineData("ClientTextInfo.tab", "\tNOT_CONNECT_NET\t", "\tOFFLINE\t", "row 30 is to be NOT_CONNECT_NET")]
    [InlineData("Scene.tab", "\n3\t", "\n2\t", "id 2 does not come after 2")]
    [InlineData("Roulette.tab", "\n8\t", "\n9\t", "the ids run from 1 without a gap")]
    [InlineData("BattleLevelBtn.tab", "\n20005\t", "\n#20005\t", "the ids run from 20001 without a gap")]
    [InlineData("Roulette.tab", "\n8\t", "\n#8\t", "the game needs 8 rows here, not 7")]
    [InlineData("SignNew.tab", "\n30\t", "\n#30\t", "the game needs 30 rows here, not 29")]
    [InlineData("Pet.tab", "\t4\t1\tA hammer", "\t4|3\t1\tA hammer", "m_BattleSkillID and m_BattleSkillParam are not of one length")]
    [InlineData("AwardItemGroup.tab", "Clover\t0\t61\t5\t1\t", "Clover\t0\t61\t5\t\t",
        "m_ItemCount and m_ItemRate are not of one length")]
    [InlineData("AwardItemGroup.tab", "Clover\t0\t61\t5\t1\t", "Clover\t1\t61\t5\t1\t",
        "m_ItemCount has not two numbers for each of m_ItemRate")]
    [InlineData("GameConfig.tab", "|24|0|2|0\t", "|24|0|2\t", "m_GiftLimitTime: the last group has 5 numbers in place of 6")]
    [InlineData("WeekScore.tab", "\t0.02|0.55|1\t10\t", "\t0,02|0,55|1\t10\t", "param: \"0,02|0,55|1\" is not made of 3 numbers")]
    [InlineData("GameConfig.tab", "\n1\t", "\n#1\t", "there is no row below these lines")]
    [InlineData("EasyLevelConfig.tab", "\t106\t15\t", "\t106\t16\t", "BigMapConfig.tab has other levels in land 8")]
    [InlineData("EasyLevelConfig.tab", "\n8\t", "\n#8\t", "BigMapConfig.tab has other levels in land 8")]
    [InlineData("Tutorial.tab", "\n2\t2\t1\t3\t", "\n2\t2\t1\t1\t", "m_NextID: this lesson never ends")]
    public void A_fault_is_found_when_the_tables_are_built(string name, string text, string mistake, string message)
    {
        string tables = Path.Combine(_folder, "tables");
        Directory.CreateDirectory(tables);
        // All tables are copied, since rows refer to rows of other tables and a missing table
        // would bring faults of its own.
        foreach (string file in Directory.GetFiles(Path.Combine(Repository.Content, "tables")))
            File.Copy(file, Path.Combine(tables, Path.GetFileName(file)));
        string source = File.ReadAllText(Path.Combine(tables, name));
        // If the table no longer holds this text, the replacement would change nothing; the test
        // then fails here and shows that the case is out of date.
        Assert.Contains(text, source);
        File.WriteAllText(Path.Combine(tables, name), source.Replace(text, mistake));

        Workshop workshop = new(_folder, Path.Combine(_folder, "data"));
        workshop.Run(new TableKind());

        // A mistake may cause further faults, so only this one is looked for. The line number
        // between the name and the message is left open.
        Assert.Contains(workshop.Faults, fault => fault.StartsWith($"tables/{name}:") && fault.EndsWith(message));
    }

    [Fact]
    public void A_table_whose_lines_end_in_two_ways_keeps_its_rows()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "tables"));
        // The first three lines end in a carriage return and a line feed, the last two in a line
        // feed alone. Both rows must still be there after building and loading.
        File.WriteAllText(Path.Combine(_folder, "tables", "Scene.tab"),
            "m_ID\tm_SceneType\tm_SceneName\r\nINT\tINT\tSTRING\r\n1\t1\tmap\n2\t2\tlevel\n");
        new TableKind().Build(new(_folder, Path.Combine(_folder, "data")));

        Table<TableRowSceneConfig> table = new();
        Assert.True(table.Load(Path.Combine(_folder, "data", "Table", "Client", "Scene.tab")));
        Assert.Equal(2, table.RowCount());
    }

    [Fact]
    public void No_table_is_empty()
    {
        Load();
        Assert.All(TableDB.Singleton.All, table => Assert.True(table.RowCount() > 0, table.Name));
    }

    [Fact]
    public void Ten_levels_won_with_two_stars_pay_for_one_tool_of_each_kind()
    {
        TableDB tables = Load();
        // Ten levels with two stars each, at 300 silver a star, are 6000 silver before any award.
        int silver = 10 * 2 * 300, diamonds = 0;
        // Adds all silver and diamonds of every item group of an award to the two sums.
        void Take(int award)
        {
            foreach (int id in tables.AwardTable[award].m_ItemGroupID)
            {
                silver += tables.AwardItemGroup[id].m_SilverCount.Sum();
                diamonds += tables.AwardItemGroup[id].m_DiamondCount.Sum();
            }
        }

        Take(10000); // The present of level 2.
        const int levelWon = 1, stars = 16;
        // Twenty is the number of stars won: ten levels with two each. Deeds for winning levels
        // are picked by m_Param, those for stars by m_Target.
        foreach (TableAchievement deed in tables.AchievementTable.Rows)
            if (deed.m_Type == levelWon && deed.m_Param <= 10 || deed.m_Type == stars && deed.m_Target <= 20)
                Take(deed.m_AwardID);

        // Rows of the goods table, one for each tool: the first three are paid for in silver, the
        // other five in diamonds.
        int[] beforeLevel = [1, 2, 3], inLevel = [4, 5, 6, 7, 8];
        Assert.True(silver >= beforeLevel.Sum(id => tables.GoodsTable[id].m_Price), $"{silver} silver");
        Assert.True(diamonds >= inLevel.Sum(id => tables.GoodsTable[id].m_Price), $"{diamonds} diamonds");
    }

    [Fact]
    public void Of_two_deeds_that_pay_diamonds_the_harder_one_pays_no_fewer()
    {
        TableDB tables = Load();
        int DiamondsOf(TableAchievement deed) => AwardUtils.GetProbablyItem(deed.m_AwardID).diamond;
        // m_NextID leads to the next harder deed, and deeds without one have nothing to be
        // compared with. The next deed may pay no diamonds at all, but if it pays some, they must
        // not be fewer.
        foreach (TableAchievement deed in tables.AchievementTable.Rows.Where(deed => deed.m_NextID > 0))
        {
            TableAchievement harder = tables.AchievementTable[deed.m_NextID];
            Assert.True(DiamondsOf(harder) == 0 || DiamondsOf(harder) >= DiamondsOf(deed), harder.m_Desc);
        }
    }

    [Fact]
    public void A_struck_out_price_is_what_the_same_things_cost_one_by_one()
    {
        TableDB tables = Load();
        // Kinds of goods that sell one sort of thing. The prices below come from them, and as they
        // are kept by item, no item may be sold in two such rows.
        Goods_Type[] single = [Goods_Type.GAME_FRONT_ITEM, Goods_Type.NORMOR_ITEM, Goods_Type.PET_FOOD_ITEM,
            Goods_Type.DECOR_ITEM, Goods_Type.BATTLE_TICKET, Goods_Type.COUNT];
        // In diamonds; 100 silver are one. Dress is counted in tickets.
        Dictionary<int, double> prices = tables.GoodsTable.Rows.Where(row => single.Contains((Goods_Type)row.m_Type))
            .ToDictionary(
            row => row.m_ItemID,
            row => (double)row.m_Price / row.m_Count / (row.m_CurrencyType == (int)CURRENCY_TYPE.SILVER ? 100 : 1));
        // What an award costs when its contents are bought singly, in diamonds: 250 silver count
        // as 2.5. An item without a price of its own ends the test with an exception.
        double Worth(int award)
        {
            AwardData inside = AwardUtils.GetProbablyItem(award);
            // Pets have no price in the list, so a pack that holds one can't be valued.
            Assert.Empty(inside.petidList);
            return inside.itemData.Sum(item => prices[item.Key] * item.Value) + inside.diamond + inside.silver / 100d;
        }

        foreach (TableGoods pack in tables.GoodsTable.Rows)
        {
            switch ((Goods_Type)pack.m_Type)
            {
                // Here m_Price is the full price, which must be the worth of the contents.
                case Goods_Type.NORMAL_ITEM_PACKAGE or Goods_Type.NORMAL_DECOR_PACKAGE when pack.m_Sale > 0:
                    Assert.True(pack.m_Price == Worth(pack.m_ItemID), $"{pack.m_Desc}: {Worth(pack.m_ItemID)}");
                    // m_Sale is in tenths, and the reduced price must come out whole: 45 at 8
                    // tenths is 36, but 44 would be 35.2.
                    Assert.True(pack.m_Price * pack.m_Sale % 10 == 0, pack.m_Desc);
                    break;
                // The price of a pack on the map is what is left of the whole.
                case > Goods_Type.GIFT_ITEM_START and <= Goods_Type.GIFT_ITEM_END when pack.m_Sale > 0:
                    // The goods row whose count tells how many diamonds one unit of real money
                    // buys; it turns such a price into diamonds.
                    const int handfulOfDiamonds = 51;
                    int price = pack.m_CurrencyType == (int)CURRENCY_TYPE.RIAL_MONEY
                        ? tables.GoodsTable[handfulOfDiamonds].m_Count * pack.m_Price
                        : pack.m_Price;
                    // Here m_Price is already reduced: contents worth 200 at 6 tenths must cost
                    // 120.
                    Assert.True(price == Worth(pack.m_ItemID) * pack.m_Sale / 10, $"{pack.m_Desc}: {Worth(pack.m_ItemID)}");
                    break;
            }
        }
        // Only gifts that show two different prices are checked, and of their awards only the
        // first.
        foreach (TableGift gift in tables.GiftTable.Rows.Where(gift => gift.m_CurrentPrice != gift.m_PurchasePrice))
            Assert.True(gift.m_PurchasePrice == Worth(gift.m_GiftAwardId[0]),
                $"{gift.m_GiftName}: {Worth(gift.m_GiftAwardId[0])}");
    }

    [Fact]
    public void Whoever_is_offered_his_first_packs_on_the_map_knows_every_tool_in_them()
    {
        // The level by which every tool in these packs must be unlocked. The value of each GIFT_ID
        // is also the row of its pack in the goods table.
        const int first = 11;
        TableDB tables = Load();
        foreach (GIFT_ID pack in (GIFT_ID[])[GIFT_ID.STAMINA, GIFT_ID.LIMIT_TIME, GIFT_ID.ITEMS, GIFT_ID.REBACK])
            Assert.All(AwardUtils.GetProbablyItem(tables.GoodsTable[(int)pack].m_ItemID).itemData.Keys,
                item => Assert.InRange(tables.ItemTable[item].m_ItemLockedLevel, 1, first));
    }

    [Fact]
    public void Whatever_makers_can_have_asked_for_is_asked_for_by_an_animal()
    {
        TableDB tables = Load();
        var figures = new FigureLibrary(Path.Combine(Repository.Data, "figures"), Pictures.Open(Repository.Data).Find);
        // Takes the kinds of all pieces below the floor layer and keeps those for which LevelRules
        // finds no fault in a level that asks for one of them. Faults about other parts of such a
        // bare level don't count.
        var wishes = tables.ObstacleTable.Rows.Where(row => row.m_ObstacleLayer < EditorLayer.Floor)
            .Select(row => Common.getKindByID(row.m_ID)).Distinct()
            .Where(piece => !LevelRules.Missing(new() { target_common = [new(0, piece, 1)] })
                .Any(fault => fault.Key == "target_common"));
        // The figure is looked up by the name of the kind in PET_TYPE; a kind without a name there
        // turns into a number and would be reported here.
        Assert.Empty(wishes.Where(piece => figures.Find($"Prefabs/Animations/{(PET_TYPE)piece}") == null));
    }

    /// <summary>A hat that is sold only to players who are far along says from when on.</summary>
    [Fact]
    public void Something_to_wear_is_found_where_the_album_says()
    {
        TableDB tables = Load();
        foreach (TableItem dress in tables.ItemTable.Rows.Where(item => item.m_ItemType == (int)Item_Use_Type.PET_DECOT))
        {
            // True when the award can bring this piece of dress.
            bool IsIn(int award) => AwardUtils.GetProbablyItem(award).itemData.ContainsKey(dress.m_ID);
            string place = dress.m_DressObtainDesc;
            // The first wording that fits decides which table must hold the dress; a text that
            // fits none fails. 'Drop in on 7 days' would have 7 as its fourth word and so look in
            // row 7 of SignNew. The blank after the level keeps 'level 2 ' from being found in
            // 'level 25 '. On the wheel the last award of each field is left out.
            Assert.True(place switch
            {
                _ when place.StartsWith("The shop sells") =>
                    tables.GoodsTable.Rows.Any(row => row.m_Type == (int)Goods_Type.DECOR_ITEM && row.m_ItemID == dress.m_ID),
                // Offers of a while are gone again when somebody comes for them.
                _ when place.Contains("ticket shop") =>
                    tables.PointGoodsTable.Rows.Any(row => row.m_ItemID == dress.m_ID && row.m_Type == 0)
                    && (dress.m_ItemLockedLevel == 1 || place.Contains($"level {dress.m_ItemLockedLevel} ")),
                _ when place.StartsWith("Drop in on ") => IsIn(tables.SignNewTable[int.Parse(place.Split(' ')[3])].m_SignItemID),
                _ when place.Contains("duels") => tables.BattleBtnTable.Rows.Any(duel => IsIn(duel.m_BoxAwardID)),
                _ when place.Contains("wheel") => tables.RouletteTable.Rows.Any(field => field.m_AwardId[..^1].Any(IsIn)),
                _ when place.Contains("stars") => tables.EasyLevelTable.Rows.Any(land => IsIn(land.m_AwardID)),
                _ => false,
            }, $"{dress.m_ItemName}: {place}");
        }
    }

    /// <summary>
    /// Fills the one TableDB anew from the built files and returns it, so a test doesn't depend on
    /// what another has loaded before.
    /// </summary>
    private static TableDB Load()
    {
        foreach (ITable table in TableDB.Singleton.All) table.Load(Path.Combine(Repository.Data, "Table", "Client", table.Name));
        return TableDB.Singleton;
    }
}
