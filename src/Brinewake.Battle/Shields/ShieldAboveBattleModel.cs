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

    /// <summary>The weaker the field, the fainter it is. While it recovers, it cannot be seen.</summary>
    public void UpdateForceField(float healthRatio) => forceFieldRenderer.Colour = Colour.White.Faded(Math.Min(healthRatio, 1));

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
