using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

/// <summary>An operation that clients can request. Implementations are found by reflection.</summary>
interface IOperation
{
    string Type { get; }
    bool NeedsPlayer => true;
    void Run(ProfileServer server, Session session, Message request, Answer answer);
}
