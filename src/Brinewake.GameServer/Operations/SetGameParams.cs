using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

/// <summary>Always refuses: parameters can only be set where the server runs.</summary>
sealed class SetGameParams : IOperation
{
    public string Type => "SetGameParamsRequest";
    public bool NeedsPlayer => false;

    public void Run(ProfileServer server, Session session, Message request, Answer answer) => answer.Refuse("Parameters cannot be set by a client");
}
