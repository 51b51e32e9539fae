/*
 * Reports the server's current state, and needs no login so that clients can ask first.
 */
using Brinewake.GameServer.Channel;

namespace Brinewake.GameServer.Operations;

sealed class Maintenance : IOperation
{
    public string Type => "MaintenanceRequest";
    public bool NeedsPlayer => false;

    public void Run(ProfileServer server, Session session, Message request, Answer answer) => answer["server_state"] = server.State;
}
