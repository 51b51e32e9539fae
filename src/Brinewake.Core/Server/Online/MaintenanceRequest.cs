/*
 * Asks for the server's state and requires no login first.
 */
namespace Brinewake.Core.Server.Online;

public sealed class MaintenanceRequest() : OnlineRequest<MaintenanceResponse>("MaintenanceRequest")
{
    public override bool IsAuthenticationRequired => false;
}
