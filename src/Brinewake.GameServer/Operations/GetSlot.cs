/*
 * Reads the logged-in player's stored texts by key and leaves out keys that have none.
 */
using System.Text.Json.Nodes;
using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

sealed class GetSlot : IOperation
{
    public string Type => "GetSlotRequest";

    public void Run(ProfileServer server, Session session, Message request, Answer answer)
    {
        var found = new JsonObject();
        var player = session.Player!.Value;
        // A missing or zero user_id means the player; another player's id gets an empty result,
        // not a refusal.
        if (request.Long("user_id") is null or 0 || request.Long("user_id") == player)
            foreach (var key in request.Texts("keys").Distinct())
                if (server.Store.Read(player, key) is { } value) found[key] = value;
        answer["params"] = found;
    }
}
