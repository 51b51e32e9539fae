/*
 * Turns the request's fields into a Build and hands it to the store under the logged-in player.
 */
using Brinewake.GameServer.Channel;
using Brinewake.GameServer.Storage;

namespace Brinewake.GameServer.Operations;

/// <summary>Stores the player's ship as an opponent for others.</summary>
sealed class AddBuild : IOperation
{
    public string Type => "QuickMMAddRequest";

    public void Run(ProfileServer server, Session session, Message request, Answer answer)
    {
        var mode = request.Text("mm_id");
        // Player 7 in mode "duel" gets the id "7-duel", one id for each player and mode.
        server.Store.AddBuild(new Build($"{session.Player}-{mode}", mode, session.Player!.Value,
            request.Text("name"), request.Text("info"), request.Text("build"), request.Number("rating"), request.Number("power")));
    }
}
