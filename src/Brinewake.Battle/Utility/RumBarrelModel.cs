/*
 * Links this model and its rum barrel, and rethrows a failure with the barrel and effects named,
 * keeping the cause.
 */
namespace Brinewake.Battle.Utility;

public sealed class RumBarrelModel : EquipmentVisualizationModel
{
    public void Init(RumBarrel barrel)
    {
        try
        {
            base.Init(barrel);
            barrel.model = this;
        }
        catch (Exception cause) { throw new InvalidOperationException($"Barrel exc. {barrel}, {equipmentBattleEffects}", cause); }
    }
}
