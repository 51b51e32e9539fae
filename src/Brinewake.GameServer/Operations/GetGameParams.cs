/*
 * Looks up the requested parameters on the server, even before login. Keys without a value are
 * left out of the answer, so clients must expect fewer than they asked for.
 */
using System.Text.Json.Nodes;
using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

sealed class GetGameParams : IOperation
{
    public string Type => "GetGameParamsRequest";
    public bool NeedsPlayer => false;

    public void Run(ProfileServer server, Session session, Message request, Answer answer)
    {
        var known = new JsonObject();
        foreach (var key in request.Texts("params").Distinct())
            if (server.Parameter(key) is { } value) known[key] = value;
        answer["params"] = known;
    }
}
