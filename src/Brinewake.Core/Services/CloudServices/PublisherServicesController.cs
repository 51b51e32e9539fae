namespace Brinewake.Core.Services.CloudServices;

/// <summary>Starts the publisher's services with the game.</summary>
public sealed class PublisherServicesController
{
    public PublisherServicesController(IPublisherServices services) => services.Start(Utils.GetDeviceId(true));
}
