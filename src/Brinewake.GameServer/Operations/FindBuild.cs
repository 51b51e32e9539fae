using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

/// <summary>Looks for an opponent with a similar rating. If there is none, the client uses its own.</summary>
sealed class FindBuild : IOperation
{
    public string Type => "QuickMMFindRequest";

    public void Run(ProfileServer server, Session session, Message request, Answer answer)
    {
        var rating = request.Number("baseRating");
        var found = server.Store.FindBuild(session.Player!.Value, request.Text("mm_id"),
            rating - request.Number("offsetBottom"), rating + request.Number("offsetTop"), request.Number("power"), request.Flag("uniqueEnemy"));
        answer["uid"] = found?.Id ?? "";
        answer["name"] = found?.Name ?? "";
        answer["info"] = found?.Info ?? "";
        answer["build"] = found?.Packed ?? "";
        answer["rating"] = found?.Rating ?? 0;
    }
}
