namespace Brinewake.Lobby.Spare;

/// <summary>An interface that lies in the world and is always seen through the camera of the moment.</summary>
public sealed class CameraUIOverlay : Component
{
    public required Surface uiCanvas;

    protected override void OnStarted() => this.Listen(GlobalEvents.CameraActivated, OnCameraActivated, getLastEvent: true);
    void OnCameraActivated(object? camera) { if (camera is Camera seen) uiCanvas.Camera = seen; }
}
