/*
 * Keeps the explosion effect switched off until the barrel is destroyed; Init also links the
 * barrel back to this model.
 */
namespace Brinewake.Battle.Utility;

public sealed class ExplosiveBarrelModel : EquipmentVisualizationModel
{
    public required Effect explosionEffect;

    protected override void OnCreated()
    {
        base.OnCreated();
        explosionEffect.Object.Active = false;
    }

    public void Init(ExplosiveBarrel barrel)
    {
        base.Init(barrel);
        barrel.model = this;
    }

    protected override void OnItemDestroyed()
    {
        base.OnItemDestroyed();
        // Inactive since OnCreated, so it is activated before playing.
        explosionEffect.Object.Active = true;
        explosionEffect.Play();
    }
}
