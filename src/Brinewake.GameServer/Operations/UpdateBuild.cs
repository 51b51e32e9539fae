using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

/// <summary>Counts a victory or defeat of a stored opponent.</summary>
sealed class UpdateBuild : IOperation
{
    public string Type => "QuickMMUpdateRequest";

    public void Run(ProfileServer server, Session session, Message request, Answer answer) =>
        server.Store.CountFight(session.Player!.Value, request.Id, request.Text("uid"), request.Flag("isWin"));
}
