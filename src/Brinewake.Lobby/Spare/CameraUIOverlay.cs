namespace Brinewake.Lobby.Spare;

/// <summary>A surface in the 3D world that always uses the active camera.</summary>
public sealed class CameraUIOverlay : Component
{
    public required Surface uiCanvas;

    protected override void OnStarted() => this.Listen(GlobalEvents.CameraActivated, OnCameraActivated, getLastEvent: true);
    void OnCameraActivated(object? camera) { if (camera is Camera seen) uiCanvas.Camera = seen; }
}
