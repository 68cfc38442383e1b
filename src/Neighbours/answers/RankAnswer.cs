/*
 * Takes in a new score for a level, or ranks the player among the neighbours who have passed it.
 * Both start from his best score so far; an update answers with nothing, and other requests get
 * the ranking.
 */
namespace Neighbours;

/// <summary>The ranking of a level among everybody who has come so far.</summary>
internal sealed class RankAnswer : Answer<CSRankOperator>
{
    private const int Places = 100;

    protected override IEnumerable<Message> To(CSRankOperator request, Player player)
    {
        // The better of the book and the saved record, or 0 if neither knows the level. A score of
        // 4000 after 5000 is therefore not written.
        int own = Math.Max(Own(player, request.level),
            player.Record.levelList.Find(level => level.level == request.level)?.score ?? 0);
        if (request.type == E_RANK_OPERATOR_TYPE.UPDATE)
        {
            if (request.level > 0 && (request.level <= Road.Last || Road.IsDuel(request.level)) && request.score > own)
                Village.Book.Write("insert into result values ($0, 0, $1, $2) on conflict do update set score = $2", player.Id,
                    request.level, request.score);
            return [];
        }

        Dictionary<long, int> levels = Village.Road.Levels(player);
        List<RankData> all = Ranking.Of(player, own, Everybody.All
            .Where(neighbour => levels[neighbour.UserID] > Road.PlaceOf(request.level))
            .Select(neighbour => (neighbour, Village.Scores.Of(player, neighbour.UserID, request.level))));
        // The index is taken from the whole list before it is cut to 100 rows, so it may point
        // past the rows sent.
        SCRankData answer = new() { level = request.level, selfIndex = all.FindIndex(entry => entry.id == player.Id) };
        answer.rankData.AddRange(all.Take(Places));
        return [answer];
    }

    private int Own(Player player, int level) =>
        (int)Village.Book.Number("select score from result where player = $0 and neighbour = 0 and level = $1", player.Id, level);
}
