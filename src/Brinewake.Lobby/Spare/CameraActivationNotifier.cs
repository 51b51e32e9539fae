/*
 * Sends its camera when enabled and null when disabled; CameraBackup activates its object on that
 * null, CameraUIOverlay ignores it.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>Announces which camera shows the scene.</summary>
public sealed class CameraActivationNotifier : Component
{
    public required Camera cam;

    protected override void OnEnabled() => GlobalEventManager.SendEvent(GlobalEvents.CameraActivated, cam);
    protected override void OnDisabled() => GlobalEventManager.SendEvent(GlobalEvents.CameraActivated, null);
}
