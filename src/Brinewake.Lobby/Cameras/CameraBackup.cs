namespace Brinewake.Lobby.Cameras;

/// <summary>Its camera shows the scene only while no other does.</summary>
public sealed class CameraBackup : Component
{
    protected override void OnCreated() => GlobalEventManager.Subscribe(GlobalEvents.CameraActivated, OnCameraActivated, getLastEvent: true);
    protected override void OnDestroyed() => GlobalEventManager.Unsubscribe(GlobalEvents.CameraActivated, OnCameraActivated);
    void OnCameraActivated(object? camera) => Object.Active = camera == null;
}
