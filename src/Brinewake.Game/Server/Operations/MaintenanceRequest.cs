/*
 * Asks for the server's state and declares that no authentication is required first.
 */
namespace Brinewake.Server.Operations;

public sealed class MaintenanceRequest() : OnlineRequest<MaintenanceResponse>("MaintenanceRequest")
{
    public override bool IsAuthenticationRequired => false;
}
