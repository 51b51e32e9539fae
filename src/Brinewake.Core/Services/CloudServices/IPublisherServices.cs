namespace Brinewake.Core.Services.CloudServices;

/// <summary>What the publisher runs beside his games. It knows its own account there.</summary>
public interface IPublisherServices
{
    void Start(string userId);
}
