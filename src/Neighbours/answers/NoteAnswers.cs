/*
 * Writes what the player reports into the note table and answers with nothing. A purchase goes
 * under its recharge id, a suggestion under the village's time. Both insert or ignore, so a row
 * that clashes with an earlier one leaves that one as it was.
 */
using System.Globalization;

namespace Neighbours;

/// <summary>Notes a purchase, by its order: told twice, it is noted once.</summary>
internal sealed class PurchaseAnswer : Answer<CSAddRechargeRecord>
{
    protected override IEnumerable<Message> To(CSAddRechargeRecord request, Player player)
    {
        // The invariant culture keeps the text the same whatever the computer's language.
        Village.Book.Write("insert or ignore into note values ($0, 'purchase', $1, $2)", player.Id, request.rechargeID,
            string.Create(CultureInfo.InvariantCulture,
                $"{request.productId} for {request.rechargeCount} at {request.rechargeTime}"));
        return [];
    }
}

/// <summary>Notes a suggestion.</summary>
internal sealed class SuggestionAnswer : Answer<CSSubmitSuggest>
{
    protected override IEnumerable<Message> To(CSSubmitSuggest request, Player player)
    {
        Village.Book.Write("insert or ignore into note values ($0, 'suggestion', $1, $2)", player.Id, Village.Time.Now.ToString(),
            request.content);
        return [];
    }
}
