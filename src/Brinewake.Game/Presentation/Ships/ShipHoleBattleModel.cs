namespace Brinewake.Presentation.Ships;

/// <summary>A hole in the hull, as large as the damage that remains in it.</summary>
public sealed class ShipHoleBattleModel : Component
{
    public void OnRemainigDamageChanged(float damage) { }
}
