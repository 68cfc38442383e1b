/*
 * Converts records to JSON text and back through one shared set of options. Write and Read both
 * ask TypeOf for the metadata of T, which comes from the source-generated SDKTypes context. A
 * record type must therefore be listed there with JsonSerializable, or GetTypeInfo throws
 * NotSupportedException, which Read does not catch.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace ClientCore;

/// <summary>Turns the records that game and platform exchange into their text and back.</summary>
internal static class SDKText
{
    private static readonly JsonSerializerOptions Form = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = SDKTypes.Default,
    };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, TypeOf<T>());

    /// <summary>The record in a text, or none when the text holds no such record.</summary>
    public static T? Read<T>(string? text) where T : class
    {
        // Deserialize throws ArgumentNullException on null, which the catch below does not take,
        // so null and blank text end here.
        if (string.IsNullOrWhiteSpace(text)) return null;
        try
        {
            return JsonSerializer.Deserialize(text, TypeOf<T>());
        }
        catch (JsonException)
        {
            // Malformed text and values of the wrong kind give null, as the JSON literal null
            // does, so callers need only one check.
            return null;
        }
    }

    private static JsonTypeInfo<T> TypeOf<T>() => (JsonTypeInfo<T>)Form.GetTypeInfo(typeof(T));
}

/// <summary>The records that game and platform exchange.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(SDKPayModel))]
[JsonSerializable(typeof(SDKInformationModel))]
[JsonSerializable(typeof(SDKShareTalvoModel))]
[JsonSerializable(typeof(SDKOpenInnerBroswerJson))]
[JsonSerializable(typeof(RemoveteNotificationJson))]
[JsonSerializable(typeof(InnerBrowseActiveJson))]
[JsonSerializable(typeof(GiftCodeJson))]
[JsonSerializable(typeof(SDKInitCallbackModel))]
[JsonSerializable(typeof(SDKLoginCallbackModel))]
[JsonSerializable(typeof(SDKLogoutCallbackModel))]
[JsonSerializable(typeof(SDKIOSShareCallbackModel))]
[JsonSerializable(typeof(UserInformationCallback))]
[JsonSerializable(typeof(InnerBrowseActiveCallback))]
[JsonSerializable(typeof(HandleUrlCallback))]
[JsonSerializable(typeof(SharePage))]
[JsonSerializable(typeof(SDKPayCallBackModel))]
[JsonSerializable(typeof(SDKPayCallbackWebinfiModel))]
[JsonSerializable(typeof(SDKIssueOrderArrayModel))]
[JsonSerializable(typeof(SDKPayWaitingOrderModel[]))]
internal sealed partial class SDKTypes : JsonSerializerContext;
