namespace Brinewake.Lobby.Options;

public sealed class AppVersionPanel : Component
{
    public required Text appVersion;

    /// <summary>Testers see which kind of server keeps their player.</summary>
    protected override void OnStarted() =>
        appVersion.Value = $"Build: {Device.Current.ApplicationVersion}{($"{OnlineServer.Address}".Contains("beta") ? ".BETA" : "")}";
}
