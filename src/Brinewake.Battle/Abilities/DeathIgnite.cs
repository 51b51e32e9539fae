/*
 * Listens to the health of its owner and, when a change leaves the owner destroyed, creates a fire
 * with the parsed settings at the node where it stands.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Starts a fire where this item is destroyed.</summary>
public sealed class DeathIgnite(AbstractBaseAbilityTemplate template) : AbstractItemBattleAbility(template), IUtilityAbility
{
    readonly IgniteAbilityData data = new(template.value1);

    protected override void AfterOwnerSet()
    {
        // Unsubscribing first leaves a single handler if the same owner is set again.
        Owner.onHealthChanged -= OnHealthChanged;
        Owner.onHealthChanged += OnHealthChanged;
    }

    void OnHealthChanged(DamageInfo damageInfo)
    {
        if (!Owner.IsDestroyed) return;
        var node = Owner.GraphNode.CurrentNode;
        BattleLogic.CreateFire(BattleLogic.ShipAt(node), node, 0, data, Owner.GraphNode.isPlayer);
    }

    public override DataParameter? GetParameter(string paramName) => data.GetParameter(paramName);
}
