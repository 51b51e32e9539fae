namespace Brinewake.Core.Services.CloudServices;

/// <summary>This edition is published by nobody but its makers.</summary>
public sealed class NoPublisherServices : IPublisherServices
{
    public void Start(string userId) { }
}
