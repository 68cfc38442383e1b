/*
 * Looks the trimmed code up in the gift table, ignoring case, and answers with an error code and,
 * if it is accepted, the items. The row's own answer is asked first, so a code that the table
 * refuses never reaches Codes.Take and is not noted as used.
 */
namespace Neighbours;

/// <summary>Gift codes.</summary>
internal sealed class ExchangeAnswer : Answer<CSExchange>
{
    private const int Unknown = 4;

    protected override IEnumerable<Message> To(CSExchange request, Player player)
    {
        string text = request.code.Trim();
        TableGiftCode? code =
            TableDB.Singleton.GiftCodeTable.Find(row => row.m_Code.Equals(text, StringComparison.OrdinalIgnoreCase));
        SCExchange answer = new()
        {
            errorCode = code == null ? Unknown
                : code.m_Answer != SCExchange.Accepted ? code.m_Answer
                : Village.Codes.Take(player.Id, code)
        };
        // Items and counts are paired by position; Zip stops at the shorter list.
        if (code != null && answer.errorCode == SCExchange.Accepted)
            answer.exChangeItems.AddRange(code.m_ItemID.Zip(code.m_ItemCount,
                (item, count) => new Item { itemId = item, itemCount = count }));
        return [answer];
    }
}
