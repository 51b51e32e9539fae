/*
 * Repairs an item from a node near it. The constructor adds a task holder to the template and Stop
 * removes one, so each created task needs exactly one Stop to keep the count right.
 */
namespace Brinewake.Battle.Crews.Tasks;

public abstract class AbstractItemRepairTask : AbstractRepairTask
{
    readonly AbstractItemRepairTaskTemplate template;

    protected AbstractItemRepairTask(AbstractItemRepairTaskTemplate template, Crew crew, float crewRepairPower)
        : base(template, crew, crewRepairPower)
    {
        // CalcNewTargetNode reads this field, so it is set before the first search for a place.
        this.template = template;
        template.IncreaseTaskHolders();
        ActivateRepair();
        TryChangeTargetNode();
    }

    AbstractEquipment Item => template.itemNode.Item;
    protected override GraphNode? CalcNewTargetNode() => Graph.SelectNodeNearItem(template.itemNode, Node.CurrentNode, Node.isPlayer);
    /// <summary>
    /// A full item only bars a task that has not started. A started one ends through ForceFinish.
    /// </summary>
    public override bool CanBeExecuted() => !Item.IsDestroyed && (Started || !Item.IsFullyRepaired) && base.CanBeExecuted();
    public override void Stop() => template.DecreaseTaskHolders();

    protected override void Repair(float deltaTime)
    {
        var amount = GetRepairValue(deltaTime);
        // Healing is damage with a negative amount.
        Item.ApplyDamage(new DamageInfo(-amount, DamageType.Heal, Crew));
        if (Item.IsFullyRepaired) ForceFinish();
        BattleEventManager.SendEvent(BattleEvents.ItemHealthRepaired, (Crew, template.itemNode, amount));
    }
}
