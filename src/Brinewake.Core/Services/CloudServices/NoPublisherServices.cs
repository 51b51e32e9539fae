namespace Brinewake.Core.Services.CloudServices;

/// <summary>Does nothing, since this version has no publisher's services.</summary>
public sealed class NoPublisherServices : IPublisherServices
{
    public void Start(string userId) { }
}
