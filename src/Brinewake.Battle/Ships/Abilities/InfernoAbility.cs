/*
 * Acts once, when the battle starts. It lights a fire on each opponent slot that has a graph node,
 * sharing the ship damage among them, and then destroys the items that match instantDestroy with
 * one attack.
 */
namespace Brinewake.Battle.Ships.Abilities;

/// <summary>The battle starts with the enemy's whole deck on fire.</summary>
public sealed class InfernoAbility : AbstractShipBattleAbility
{
    /// <summary>
    /// Works as a kill as long as no item has more health than this.
    /// </summary>
    const float Deadly = 10_000_000;

    readonly IgniteAbilityData igniteData;
    readonly TargetFilter instantDestroy;

    public InfernoAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (igniteData, instantDestroy) = (new(values.Nested("fire_data")), new(values.List("instant_destroy")));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleStarted;

    protected override void OnBattleStarted()
    {
        // Must not run twice, because the damage stored in igniteData is divided in place below.
        StopListening();
        var columns = OpponentShip.shipObject!.EquipmentGrid.ColumnsCount;
        // OfType drops the slots for which the graph has no node.
        var places = OpponentShip.Slots.Select(slot => Graph.GetNode(BattleGraph.SlotToNodeCoords(slot.coords, columns, !IsPlayer)))
            .OfType<GraphNode>().ToArray();
        // Splits the damage so that the number of fires does not raise the total: 300 over 6
        // places gives 50 each.
        igniteData.shipDamage.ReplaceValue(igniteData.shipDamage.value / places.Length);
        foreach (var node in places) BattleLogic.CreateFire(OpponentShip, node, 0, igniteData, IsPlayer);
        AbstractItemNode[] doomed = [.. Graph.itemNodes.Where(node => node.isPlayer != IsPlayer && instantDestroy.CanBeAppliedTo(node.Item))];
        if (doomed.Length > 0)
            DamageManager.PerformeAttack(new ItemsFixedDamageAttack
            {
                damage = Deadly,
                damageType = DamageType.Fire,
                ignoreResist = true,
                targets = doomed,
                targetShip = OpponentShip,
            });
    }
}
