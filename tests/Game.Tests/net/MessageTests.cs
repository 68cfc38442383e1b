/*
 * Holds the message classes to their protobuf wire form. Examples pins exact bytes for chosen
 * messages, while the reflection test fills each Message subclass through Fill, sends it through
 * ProtoMarshal and back, and compares bytes and fields. The remaining tests cover what a reader
 * must accept in more than one form, and what it must refuse. Fields and Number read the
 * FieldAttribute, so a property without it is not tested.
 */
using System.Collections;
using System.Reflection;
using Protobuf;
using vorlat.messages;

namespace GameTests;

public class MessageTests
{
    /// <summary>
    /// Integers are zigzag coded, enumerations are not: userId 1 and 2 travel as 02 and 04, but
    /// SEND as 01. 123456 doubles to 246912, which in groups of seven bits, lowest first, is 80 89
    /// 0F. Some fields are written even when nobody set them (the 08 00 of CSFriendOperator),
    /// others only once set, and then even if zero (the 18 00 of headID).
    /// </summary>
    public static TheoryData<Message, string> Examples => new()
    {
        { new CSFriendOperator(), "08 00" },
        { new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEND, userId = { 1, 2 } }, "08 01 10 02 10 04" },
        { new CSFriendOperator { type = E_FRIEND_OP_TYPE.SEARCH, userId = { 123456 } }, "08 05 10 80 89 0F" },
        { new CSRequestUnlockOperator { level = 5 }, "10 0A" },
        { new CSRequestUnlockOperator { type = E_UNLOCK_OPERATOR_TYPE.ASK_LEVEL, level = 5 }, "08 01 10 0A" },
        { new CSFriendApplyOperator { type = E_APPLY_OP_TYPE.AGREE, applyUser = { new() { userId = 9 } } }, "08 01 12 02 08 12" },
        { new ApplyData { userId = 7, headID = 0 }, "08 0E 18 00" },
        { new SCOtherPlayerData { todayReward = true, robottableID = -1 }, "08 00 40 01 68 01" },
        { new CSBindingDataOperator(), "" },
        { new CSBindingDataOperator { type = E_BINDING_OPERATOR_TYPE.BIND_PLAYER, friendUserid = 1000 }, "08 02 18 D0 0F" },
        {
            new CSBindingDataOperator
            {
                // Nested records carry their length in bytes: 0A (10) covers one entry of 2 + 4
                // bytes and one of 2 + 2.
                type = E_BINDING_OPERATOR_TYPE.SAVE_BINDING_DATA,
                saveData = new() { bindData = { new() { userID = 5, awardStatus = 1 }, new() { userID = 6 } } },
            },
            "08 01 12 0A 0A 04 08 0A 10 02 0A 02 08 0C"
        },
        {
            new SCBindingData
                { type = E_BINDING_OPERATOR_TYPE.BIND_PLAYER, inviterData = new() { userID = 77, headID = 3, level = 12 } },
            "08 02 1A 07 08 9A 01 18 06 20 18"
        },
        { new CSAddRechargeRecord { rechargeCount = 1.5 }, "11 00 00 00 00 00 00 F8 3F" },
        { new Item { itemId = 300 }, "08 D8 04 10 00" },
        { new UserData(), "08 00" },
        { new UserData { currentLevel = 0 }, "08 00 28 00" },
        { new WeekData { weekCount = 0 }, "28 00" },
        { new SCUserDenial(), "08 00" },
        { new CSExchange { pid = "" }, "08 00 12 00" },
        { new CSExchange(), "08 00" },
    };

    [Theory]
    [MemberData(nameof(Examples))]
    public void Messages_travel_as_agreed(Message message, string bytes)
    {
        byte[] expected = Convert.FromHexString(bytes.Replace(" ", ""));
        Assert.Equal(expected, ProtoMarshal.Serialize(message));
        Assert.Equal(expected, ProtoMarshal.Serialize(ProtoMarshal.Deserialize(message.GetType(), expected)));
    }

    [Fact]
    public void Every_message_survives_the_way_with_all_that_it_holds_and_what_nobody_here_knows()
    {
        Type[] types = [.. typeof(Message).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Message)))];
        // The count is exact, so a new message class fails here until the number is raised.
        Assert.Equal(71, types.Length);
        // Two well-formed fields with the numbers 1007 (two bytes, with a length) and 1006 (eight
        // fixed bytes). They stand in falling order, so a writer that sorted what it does not
        // know, or dropped it, would fail the byte comparison.
        byte[] unknown = [0xFA, 0x3E, 2, 7, 8, 0xF1, 0x3E, 1, 2, 3, 4, 5, 6, 7, 8];
        foreach (Type type in types)
        {
            byte[] sent = [.. ProtoMarshal.Serialize((Message)Fill(type)), .. unknown];
            Message arrived = ProtoMarshal.Deserialize(type, sent);
            Assert.Equal(sent, ProtoMarshal.Serialize(arrived));
            // The byte comparison alone would pass if a known field were kept as an unknown one;
            // this shows that it reached its property. A zero or false does not count as empty
            // here.
            Assert.All(Fields(type),
                field => Assert.False(IsEmpty(field.GetValue(arrived)), $"{type.Name}.{field.Name} is lost"));
            // Two properties of a class that shared a number would overwrite each other on
            // reading.
            Assert.Equal(Fields(type).Length, Fields(type).Select(Number).Distinct().Count());
        }
    }

    [Theory]
    [InlineData("0A 02 02 04")] // in one block
    [InlineData("08 02 08 04")]
    public void A_list_of_numbers_comes_in_either_form(string bytes) =>
        Assert.Equal([1, 2], ProtoMarshal.Deserialize<MailIDData>(Convert.FromHexString(bytes.Replace(" ", ""))).mailID);

    [Fact]
    public void A_record_that_comes_twice_is_one_record()
    {
        // The second record says nothing of level, so merging must keep the 40 from the first. A
        // reader that replaced the record would lose it.
        byte[] twice = [.. ProtoMarshal.Serialize(new SCLevelData { level = new() { level = 40 } }),
            .. ProtoMarshal.Serialize(new SCLevelData { level = new() { helpCount = 2 } })];
        UnLockLevel gate = ProtoMarshal.Deserialize<SCLevelData>(twice).level!;
        Assert.Equal((40, 2), (gate.level, gate.helpCount));
    }

    /// <summary>
    /// In order: the value 14, a tag with no value behind it, a length of 5 with one byte left, a
    /// wrong wire type, a length of 2147483647, and a field number of zero. The huge length must
    /// fail without overflowing the position. Which exception comes is left open, as long as it
    /// derives from SystemException.
    /// </summary>
    [Theory]
    [InlineData(typeof(SCGameState), "08 0E")] // no member of its enumeration
    [InlineData(typeof(SCGameState), "08")]
    [InlineData(typeof(SCFriendsData), "0A 05 08")]
    [InlineData(typeof(UserData), "10 02")] // a number where a text belongs
    [InlineData(typeof(UserData), "12 FF FF FF FF 07")]
    [InlineData(typeof(UserData), "00")]
    public void What_is_no_message_is_refused(Type type, string bytes) =>
        Assert.ThrowsAny<SystemException>(() => ProtoMarshal.Deserialize(type, Convert.FromHexString(bytes.Replace(" ", ""))));

    [Fact]
    public void A_number_outside_its_enumeration_is_not_sent() =>
        Assert.Throws<InvalidDataException>(() => ProtoMarshal.Serialize(new SCGameState { status = (E_GAME_STATE)50 }));

    private static PropertyInfo[] Fields(Type type) =>
        [.. type.GetProperties().Where(field => field.IsDefined(typeof(FieldAttribute)))];

    private static int Number(PropertyInfo field) => field.GetCustomAttribute<FieldAttribute>()!.Number;

    private static bool IsEmpty(object? value) => value is null or "" or ICollection { Count: 0 };

    // A value of this type that is the default of no field.
    private static object Fill(Type type)
    {
        // Negative numbers and letters outside ASCII make mistakes in zigzag coding and in
        // counting bytes instead of characters visible.
        if (type == typeof(int)) return -1234567;
        if (type == typeof(long)) return -12345678901;
        if (type == typeof(bool)) return true;
        if (type == typeof(double)) return -0.75;
        if (type == typeof(string)) return "Zoë, 果";
        // Values come sorted, and the second is taken, so an enumeration needs at least two
        // members.
        if (type.IsEnum) return Enum.GetValues(type).GetValue(1)!;
        object message = Activator.CreateInstance(type)!;
        foreach (PropertyInfo field in Fields(type))
        {
            // A list is filled in place and must therefore exist once the message is created; two
            // entries show that repetition survives. Other fields are set, with nested messages
            // filled by recursion, which would not end for a message that contained its own type.
            if (field.GetValue(message) is not IList list) field.SetValue(message, Fill(field.PropertyType));
            else for (int i = 0; i < 2; i++) list.Add(Fill(field.PropertyType.GetGenericArguments()[0]));
        }
        return message;
    }
}
