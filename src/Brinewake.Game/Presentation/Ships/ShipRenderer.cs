namespace Brinewake.Presentation.Ships;

/// <summary>What all the ship's models share: sails that fade, a hull that darkens and flashes when hit.</summary>
public sealed class ShipRenderer : Component
{
    public void ShowHideRenderers(bool value) { }
    public void SetDissloveValue(float value) { }
    public void SetShipBrightnessValue(float value) { }
    public void ShowShipHitting() { }
}
