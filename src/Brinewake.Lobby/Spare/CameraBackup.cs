namespace Brinewake.Lobby.Spare;

/// <summary>Its camera shows the scene only while no other does.</summary>
public sealed class CameraBackup : Component
{
    protected override void OnCreated() => this.Listen(GlobalEvents.CameraActivated, OnCameraActivated, getLastEvent: true);
    void OnCameraActivated(object? camera) => Object.Active = camera == null;
}
