using System.Text.Json.Nodes;
using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

/// <summary>Finds the player of a device, or creates a new one.</summary>
sealed class Authorise : IOperation
{
    public string Type => "AuthRequest";
    public bool NeedsPlayer => false;

    public void Run(ProfileServer server, Session session, Message request, Answer answer)
    {
        var uid = request.Text("uid");
        if (uid.Length == 0)
        {
            answer.Refuse("A login needs the device's id");
            return;
        }
        var player = server.Store.Player(uid);
        // After a lost connection the client continues its request numbers instead of starting again.
        if (!request.Flag("reconnect")) server.Store.BeginRun(player);
        session.Player = player;
        answer["user_id"] = player;
        answer["ab_group"] = -1;
        answer["template_db"] = "";
        answer["@profile_data"] = new JsonObject
        {
            ["id"] = player,
            ["level"] = 1,
            ["soft_cash"] = 0,
            ["hard_cash"] = 0,
            ["name"] = "",
            ["tutorial_completed"] = false,
            ["avatar"] = "",
        };
    }
}
