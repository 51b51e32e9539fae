/*
 * Gives other code access to the deck's containers, grid and camera, and ties the light to the
 * layer being edited. Creation remembers the light's intensity and subscribes to layer changes;
 * destruction ends the subscription. Activating or deactivating the camera switches its whole
 * container.
 */
namespace Brinewake.Lobby.Modes.Views;

/// <summary>A deck seen from above, with the grid that lies on it.</summary>
public sealed class EquipmentView : AbstractBackground
{
    float initialLightIntensity;

    public required SceneObject shipContainer, cameraContainer, gridContainer, gridCanvas;
    public required EquipmentGrid grid;
    public required Camera cam;
    public required Light environmentLight;
    /// <summary>The light while the player fills one layer of the deck.</summary>
    public float equipFadeIntensity = 0.6f;

    public SceneObject GridContainer => gridContainer;
    public SceneObject GridCanvas => gridCanvas;
    public EquipmentGrid Grid => grid;
    public SceneObject GetShipContainer => shipContainer;
    public SceneObject GetCameraContainer => cameraContainer;
    public Camera GetCamera => cam;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Taken before the first layer event can dim the light, since this is the value that is
        // restored later.
        initialLightIntensity = environmentLight.Intensity;
        LobbyEventManager.Subscribe(LobbyEvents.EquipLayerChanged, EquipLayerChanged);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LobbyEventManager.Unsubscribe(LobbyEvents.EquipLayerChanged, EquipLayerChanged);
    }

    /// <summary>
    /// Only a negative number restores the light: -1 gives the remembered intensity, while 0, 2 and
    /// also null give equipFadeIntensity.
    /// </summary>
    void EquipLayerChanged(object? layer) => environmentLight.Intensity = layer is < 0 ? initialLightIntensity : equipFadeIntensity;

    public override void OnCameraActivate() => cameraContainer.Active = true;
    public override void OnCameraDeactivate() => cameraContainer.Active = false;
}
