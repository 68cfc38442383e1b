/*
 * Sends the record through its server form and back, and compares the texts that Format gives
 * before and after. For the user record, Full sets the fields by reflection, so a field added
 * later is tested without any change here. Fields that are not sent must be named in Own. Levels,
 * items and pets make the same trip with a few typical entries.
 */
using System.Reflection;
using System.Text.Json;
using vorlat.messages;

namespace GameTests;

/// <summary>What the server keeps comes back whole, whatever the record learns to hold.</summary>
public class ServerCopyTests : GameTest
{
    // What only the game knows, or what follows from the day.
    private const string Own = "staminaLastTime battleHeadID userID sendTimes rewardTimes lockedLevel battleticket afficheLastTime"
        + " springFestivalGiftLastSaveTime rouletteShowItem rouletteCount loseGameCanGiftItems newItemNotShowInBag"
        + " newDressNotShowInManual begunLevel eventIsLookTime giftWinOpenLastCheckTime havaFeedOtherPetCount lastLimitDecorRefreshTime"
        + " lastEnterFriendHomeTime lastFindHomeBoxAwardTime curLimitDecorID appStoreVersion levelPlayTime lastLevelPlayTime"
        + " lastGetFreeTicketTime changeNameShowCount bindWindowShowCount lastLikeFoodTime lastLikeFoodPet lastLikeFoodItem friends";

    /// <summary>
    /// GameTest brings no record of its own, unlike RecordTest, so the tables are loaded here and
    /// the record is started after them.
    /// </summary>
    public ServerCopyTests()
    {
        TableDB.Singleton.LoadTables();
        GameRecord.Singleton.Init();
    }

    [Fact]
    public void Only_what_the_game_alone_knows_is_missing()
    {
        UserSetting user = GameRecord.User;
        // UserData consists of fields, which the JSON serializer skips unless IncludeFields is
        // set. Without it the record would stay at its defaults and the test would compare
        // nothing.
        user.Parse(JsonSerializer.Serialize(Full(), new JsonSerializerOptions { IncludeFields = true }));
        JsonElement before = JsonDocument.Parse(user.Format()).RootElement;
        UserData sent = user.convertToDBData();
        // Emptied in between, so a field that the server form lacks falls back to its default and
        // shows up as different.
        user.Clear();
        user.SetUserData(sent);
        JsonElement after = JsonDocument.Parse(user.Format()).RootElement;
        // The names are joined in the order in which Format writes them, so Own must keep that
        // order too. A new field that isn't sent fails here until it is either converted both ways
        // or added to Own.
        Assert.Equal(Own, string.Join(' ', from field in before.EnumerateObject()
                                           where field.Value.GetRawText() != after.GetProperty(field.Name).GetRawText()
                                           select field.Name));
    }

    [Fact]
    public void Gates_pets_and_things_for_a_day_come_back_as_they_were()
    {
        GameRecord.Levels.updateLevelData(16, 2, 500, 1, 3);
        GameRecord.Items.addItem(206, 2);
        GameRecord.Pets.obtainPet(9);
        GameRecord.Pets.setPetOn(9);
        GameRecord.Pets.petDict[9].isCheckInManual = true;
        GameRecord.Pets.petDict[9].dressItem = [3001, 0, 0];
        string[] before = Texts();
        (var levels, var items, var pets) =
            (GameRecord.Levels.convertToDBData(), GameRecord.Items.convertToDBData(), GameRecord.Pets.convertToDBData());
        // Only the levels are emptied first. Items and pets are set on top of what is there, so a
        // setter that added instead of replacing would turn 2 items into 4 and change the text.
        GameRecord.Levels.Clear();
        GameRecord.Levels.SetLevelData(levels, null);
        GameRecord.Items.SetItemData(items);
        GameRecord.Pets.SetPetData(pets);
        Assert.Equal(before, Texts());

        static string[] Texts() => [GameRecord.Levels.Format(), GameRecord.Items.Format(), GameRecord.Pets.Format()];
    }

    [Fact]
    public void What_a_pet_wears_is_stored_from_head_to_neck()
    {
        GameRecord.Pets.obtainPet(9);
        // Three different numbers show the order of the places: index 0 is the hat, 1 the glasses,
        // 2 the decoration.
        GameRecord.Pets.petDict[9].dressItem = [7, 8, 9];
        Assert.Contains("\"hatItemID\":7,\"glassItemID\":8,\"decorItemID\":9", GameRecord.Pets.Format());
    }

    // Every field holds a number of its own.
    private static UserSetting.UserData Full()
    {
        UserSetting.UserData full = new();
        int number = 3;
        foreach (FieldInfo field in typeof(UserSetting.UserData).GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            number++;
            // Chooses by the type of the value that the field holds, so a field that is null or of
            // another type stays as it is.
            switch (field.GetValue(full))
            {
                case int: field.SetValue(full, field.Name == "battleLevel" ? 20005 : number); break;
                case long: field.SetValue(full, (long)number); break;
                // Text fields hold numbers in Base64, except the name. The remainder keeps them
                // between 0 and 24.
                case string: field.SetValue(full, field.Name == "userName" ? "Zoë" : StringUtils.IntToBase64String(number % 25)); break;
                case int[] array: Array.Fill(array, number); break;
                // Tops the list up to 16 entries, counting those it starts with. A default list
                // longer than 16 would make Repeat throw.
                case List<int> list: list.AddRange(Enumerable.Repeat(number, 16 - list.Count)); break;
                case List<long> list: list.AddRange(Enumerable.Repeat((long)number, 16 - list.Count)); break;
                case List<string> list: list.Add($"{number}"); break;
            }
        }
        return full;
    }
}
