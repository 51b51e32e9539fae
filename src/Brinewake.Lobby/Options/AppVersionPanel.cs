namespace Brinewake.Lobby.Options;

public sealed class AppVersionPanel : Component
{
    public required Text appVersion;

    protected override void OnStarted() => appVersion.Value = "Build: " + Device.Current.ApplicationVersion;
}
