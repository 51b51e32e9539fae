/*
 * Base of the models that stand for items on a deck. It gives access to the aim point, the intact
 * and broken models and the panel, and passes state icons on to that panel.
 */
namespace Brinewake.Presentation.Items;

/// <summary>What the scene shows of one item on a deck.</summary>
public abstract class EquipmentVisualizationModel : Component
{
    /// <summary>Where shots aimed at this item fly.</summary>
    public required SceneObject aimTargetPoint;
    public required SceneObject normalModel;
    /// <summary>
    /// May be null, so code that swaps the models has to check it.
    /// </summary>
    public SceneObject? brokenModel;
    public BoxVolume? normalModelCollider;
    public ItemBattlePanel? uiPanel { get; private set; }

    public SceneObject AimTargetPoint => aimTargetPoint;
    public SceneObject NormalModel => normalModel;
    public ItemBattlePanel? UIPanel => uiPanel;

    /// <summary>
    /// Does nothing here; a subclass that changes its look when broken overrides it.
    /// </summary>
    public virtual void SetModelBroken(bool value) { }
    public virtual void ReflectForOpponent(bool isAsymmetric) { }
    /// <summary>
    /// Without a panel the icon is dropped, not kept for a later one.
    /// </summary>
    public void ShowStateIcon(ItemStateIcons.Icon icon) => uiPanel?.AddStateIcon(icon);
    public void RemoveStateIcon(ItemStateIcons.Icon icon) => uiPanel?.RemoveStateIcon(icon);
    public void RemoveAllStateIcons() => uiPanel?.RemoveAllStateIcons();
    public void UpdateHealthBar() { }
}
