/*
 * Keeps a force field with its own health beside the item's health. Absorb drains the field and
 * starts the cooldown when nothing is left, Reload counts the cooldown down, and ResetField fills
 * the field again. BattleUpdate does not touch the field itself: it runs the state in currentState
 * and changes state when that returns another one.
 */
namespace Brinewake.Battle.Shields;

/// <summary>An overhead shield with a force field.</summary>
public sealed class ShieldAbove : AbstractEquipment
{
    public ShieldAboveTemplate template = null!;
    public ShieldAboveBattleModel? battleModel;
    public Action<float>? onForceFieldHealthChanged, onForceFieldReloading;
    DynamicParameter fieldCooldown = null!, fieldHealth = null!;
    Health forceField;
    float forceFieldCooldown;
    IItemState<ShieldAbove>? currentState;

    public ShieldAbove(Slot? slot, ShieldAboveData data, ItemUpgradeInfo? upgrades) : base(slot, data) => Init(data, upgrades);

    public override EquipmentVisualizationModel? Model => battleModel;
    public bool IsForceFieldActive => ForceFieldHealth > 0;
    public float ForceFieldHealth => forceField.Left;

    /// <summary>
    /// Both parameters must exist before ResetField, which reads fieldHealth.
    /// </summary>
    protected override void InternalInit(AbstractEquipmentData data)
    {
        var record = (ShieldAboveData)data;
        template = record.template;
        InitHealthAndWeight(record.hp, data);
        fieldCooldown = new(template.shieldReload, false, true);
        fieldHealth = new(template.shieldHealth, false, true);
        ResetField();
    }

    public override DynamicParameter? GetParameter(Parameter parameter) => parameter switch
    {
        Parameter.Health => hp,
        Parameter.Weight => weight,
        Parameter.ForceFieldHealth => fieldHealth,
        Parameter.ForceFieldCooldown => fieldCooldown,
        _ => null,
    };

    void ResetField()
    {
        forceField = new(fieldHealth.Get());
        onForceFieldHealthChanged?.Invoke(1);
        forceFieldCooldown = 0;
    }

    /// <summary>Returns how much of the damage the field takes. When its health is used up, it needs time to recover.</summary>
    public float Absorb(GraphNode place, float damage)
    {
        // Compares squares, and the edge counts as inside: with a radius of 3, a squared distance
        // of 9 is still covered.
        if (IsDestroyed || !IsForceFieldActive || GraphNode.CurrentNode.DistanceSquared(place.coords) > template.shieldRadius * template.shieldRadius)
            return 0;
        var absorbed = Math.Min(damage, forceField.Lose(damage));
        onForceFieldHealthChanged?.Invoke(ForceFieldHealth / fieldHealth.Get());
        // Later hits return 0 above while the field is empty, so they cannot restart the cooldown.
        if (ForceFieldHealth <= 0) forceFieldCooldown = fieldCooldown.Get();
        return absorbed;
    }

    public void Reload(float deltaTime)
    {
        forceFieldCooldown -= deltaTime;
        // Listeners get the share still to wait: 4 of 10 seconds left gives 0.4. The clamp hides
        // the overshoot of the last step.
        onForceFieldReloading?.Invoke(Math.Clamp(forceFieldCooldown / fieldCooldown.Get(), 0, 1));
        if (forceFieldCooldown <= 0) ResetField();
    }

    public override void ResetForBattle(SimpleBattleLogic battleLogic, AbstractItemNode node)
    {
        base.ResetForBattle(battleLogic, node);
        ResetField();
        // Comes after ResetField, so the idle state is entered with a full field.
        ChangeState(new Above.IdleState());
    }

    public override void BattleUpdate(float deltaTime)
    {
        if (currentState?.Update(this, deltaTime) is { } next) ChangeState(next);
    }

    void ChangeState(IItemState<ShieldAbove> state)
    {
        // The old state leaves before the new one is stored and entered; on the first call there
        // is none to leave.
        currentState?.OnExit(this);
        currentState = state;
        state.OnEnter(this);
    }
}
