namespace Brinewake.Lobby.Options;

public sealed class AppVersionPanel : Component
{
    public required Text appVersion;

    /// <summary>Adds ".BETA" to the version if a test server stores the player.</summary>
    protected override void OnStarted() =>
        appVersion.Value = $"Build: {Device.Current.ApplicationVersion}{($"{OnlineServer.Address}".Contains("beta") ? ".BETA" : "")}";
}
