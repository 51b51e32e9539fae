using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

/// <summary>What a client can ask for. A new class is found by itself.</summary>
interface IOperation
{
    string Type { get; }
    bool NeedsPlayer => true;
    void Run(ProfileServer server, Session session, Message request, Answer answer);
}
