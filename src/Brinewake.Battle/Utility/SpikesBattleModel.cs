namespace Brinewake.Battle.Utility;

public sealed class SpikesBattleModel : EquipmentVisualizationModel
{
    public EquipmentBattleEffects? equipmentBattleEffects;

    public EquipmentBattleEffects? EquipmentEffects => equipmentBattleEffects ??= Object.Find<EquipmentBattleEffects>();

    public void Init(Spikes spikes)
    {
        base.Init(spikes);
        spikes.model = this;
        EquipmentEffects?.Init(spikes);
        SetModelBroken(false);
    }

    protected override void OnItemDestroyed() => SetModelBroken(true);

    public override void SetModelBroken(bool value)
    {
        base.SetModelBroken(value);
        ShowWreck(value);
    }
}
