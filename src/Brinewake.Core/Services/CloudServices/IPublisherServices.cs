namespace Brinewake.Core.Services.CloudServices;

/// <summary>The publisher's own services, which identify the player by device.</summary>
public interface IPublisherServices
{
    void Start(string userId);
}
