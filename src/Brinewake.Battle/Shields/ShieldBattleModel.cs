namespace Brinewake.Battle.Shields;

/// <summary>A shield that crew can stand behind.</summary>
public sealed class ShieldBattleModel : EquipmentVisualizationModel
{
    public enum ShieldAnimationState { Idle, Damaged }

    public Animator? modelAnimator;
    public SceneObject? taskPointsContainer;
    /// <summary>Where crew stand to use the shield.</summary>
    public required SceneObject taskPoint;
    public EquipmentBattleEffects? equipmentBattleEffects;

    Shield? shield;

    public SceneObject TaskPoint => taskPoint;
    public EquipmentBattleEffects? EquipmentEffects => equipmentBattleEffects ??= Object.Find<EquipmentBattleEffects>();

    public void Init(Shield shield)
    {
        base.Init(shield);
        this.shield = shield;
        shield.model = this;
        EquipmentEffects?.Init(shield);
        shield.onHealthChanged += OnDamaged;
        SetModelBroken(false);
    }

    void OnDamaged(DamageInfo damageInfo)
    {
        if (damageInfo.damage > 0) modelAnimator?.Show(nameof(ShieldAnimationState.Damaged));
    }

    protected override void OnItemDestroyed() => SetModelBroken(true);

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

    public override void SetModelBroken(bool value)
    {
        base.SetModelBroken(value);
        ShowWreck(value);
    }
}
