namespace Brinewake.Lobby.Spare;

/// <summary>A camera that is only active while no other one shows the scene.</summary>
public sealed class CameraBackup : Component
{
    protected override void OnCreated() => this.Listen(GlobalEvents.CameraActivated, OnCameraActivated, getLastEvent: true);
    void OnCameraActivated(object? camera) => Object.Active = camera == null;
}
