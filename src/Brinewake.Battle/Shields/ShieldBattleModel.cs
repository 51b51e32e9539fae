/*
 * Ties a shield to its visual model. Init registers the model with the shield and listens for
 * health changes, which OnDamaged turns into an animation, and OnDestroyed removes that listener.
 */
namespace Brinewake.Battle.Shields;

/// <summary>The model of a shield that sailors stand behind.</summary>
public sealed class ShieldBattleModel : EquipmentVisualizationModel
{
    public enum ShieldAnimationState { Idle, Damaged }

    public Animator? modelAnimator;
    public SceneObject? taskPointsContainer;
    /// <summary>Where a sailor stands to use the shield.</summary>
    public required SceneObject taskPoint;

    Shield? shield;

    public SceneObject TaskPoint => taskPoint;

    public void Init(Shield shield)
    {
        base.Init(shield);
        this.shield = shield;
        shield.model = this;
        shield.onHealthChanged += OnDamaged;
    }

    void OnDamaged(DamageInfo damageInfo)
    {
        // Health changes without positive damage show nothing. The enum member's name is what the
        // animator receives, so renaming it changes the request.
        if (damageInfo.damage > 0) modelAnimator?.Show(nameof(ShieldAnimationState.Damaged));
    }

    protected override void OnDestroyed()
    {
        if (shield != null) shield.onHealthChanged -= OnDamaged;
        base.OnDestroyed();
    }

    public override void ReflectForOpponent(bool isAsymmetric)
    {
        base.ReflectForOpponent(isAsymmetric);
        ReflectObject(taskPointsContainer, false, true);
    }
}
