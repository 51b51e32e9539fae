namespace Brinewake.Platform;

/// <summary>Services of the platform that need a signed-in player. Here nobody has to wait for them.</summary>
public sealed class CloudServicesManager
{
    public Task SignedInTask => Task.CompletedTask;
}
