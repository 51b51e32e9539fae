namespace Brinewake.Presentation.Ships;

/// <summary>Switches a ship's floating on and off and lets a damaged hull settle lower.</summary>
public sealed class ShipBuoyancyManager : Component
{
    public void EnablePhysics() { }
    public void DisablePhysics() { }
    /// <summary>1 floats as it should, 0 lies lowest.</summary>
    public void ChangeSinkingValue(float value) { }
}
