namespace Brinewake.Battle.Utility;

public sealed class ExplosiveBarrelModel : EquipmentVisualizationModel
{
    public required Effect explosionEffect;
    public EquipmentBattleEffects? equipmentBattleEffects;

    protected override void OnCreated()
    {
        base.OnCreated();
        equipmentBattleEffects ??= Object.Find<EquipmentBattleEffects>();
        explosionEffect.Object.Active = false;
    }

    public void Init(ExplosiveBarrel barrel)
    {
        base.Init(barrel);
        barrel.model = this;
        equipmentBattleEffects?.Init(barrel);
    }

    protected override void OnItemDestroyed()
    {
        SetModelBroken(true);
        explosionEffect.Object.Active = true;
        explosionEffect.Play();
    }

    public override void SetModelBroken(bool value)
    {
        base.SetModelBroken(value);
        ShowWreck(value);
    }
}
