namespace Brinewake.Battle.Utility;

public sealed class RumBarrelModel : EquipmentVisualizationModel
{
    public EquipmentBattleEffects? equipmentBattleEffects;

    protected override void OnCreated()
    {
        base.OnCreated();
        equipmentBattleEffects ??= Object.Find<EquipmentBattleEffects>();
    }

    public void Init(RumBarrel barrel)
    {
        try
        {
            base.Init(barrel);
            barrel.model = this;
            equipmentBattleEffects!.Init(barrel);
        }
        catch (Exception cause) { throw new InvalidOperationException($"Barrel exc. {barrel}, {equipmentBattleEffects}", cause); }
    }

    protected override void OnItemDestroyed() => SetModelBroken(true);

    public override void SetModelBroken(bool value)
    {
        base.SetModelBroken(value);
        ShowWreck(value);
    }
}
