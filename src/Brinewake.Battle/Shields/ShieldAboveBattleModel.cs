namespace Brinewake.Battle.Shields;

/// <summary>The model of a canopy over the deck with a force field.</summary>
public sealed class ShieldAboveBattleModel : EquipmentVisualizationModel
{
    public required Model forceFieldRenderer;

    ShieldAbove? shield;

    public void Init(ShieldAbove item)
    {
        base.Init(item);
        shield = item;
        item.battleModel = this;
        item.onForceFieldHealthChanged += UpdateForceField;
        UpdateForceField(1);
    }

    public void UpdateForceField(float healthRatio) => forceFieldRenderer.Values["_HealthRatio"] = healthRatio;

    protected override void OnDestroyed()
    {
        if (shield != null) shield.onForceFieldHealthChanged -= UpdateForceField;
        base.OnDestroyed();
    }

    public override void SetModelBroken(bool value)
    {
        base.SetModelBroken(value);
        forceFieldRenderer.Object.Active = !value;
    }
}
