using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

/// <summary>Answers only after the texts have been stored safely.</summary>
sealed class SetSlot : IOperation
{
    public string Type => "SetSlotRequest";

    public void Run(ProfileServer server, Session session, Message request, Answer answer)
    {
        foreach (var (key, value) in request.Map("params")) server.Store.Write(session.Player!.Value, key, value, request.Id);
    }
}
