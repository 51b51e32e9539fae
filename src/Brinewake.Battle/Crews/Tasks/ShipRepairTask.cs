/*
 * Mends a hole in the ship: each step takes the same amount from the hole's damage and gives it to
 * the ship as health, until one of them is whole.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class ShipRepairTask : AbstractRepairTask
{
    readonly ShipRepairTaskTemplate template;

    public ShipRepairTask(ShipRepairTaskTemplate template, Crew crew) : base(template, crew, crew.ShipRepair)
    {
        this.template = template;
        ActivateRepair();
        TryChangeTargetNode();
    }

    public ShipHoleNode Hole => template.holeNode;
    protected override RepairType RepairType => RepairType.Ship;

    /// <summary>Keeps the current place if no other is free.</summary>
    protected override GraphNode? CalcNewTargetNode() => Hole.GetNearestNode(Node);

    /// <summary>
    /// A repaired hole only rules out a task that has not started; a running one is ended by
    /// Repair.
    /// </summary>
    public override bool CanBeExecuted() => (Started || !Hole.IsRepaired) && base.CanBeExecuted();
    public override void Stop() => Hole.sailorsCurrent--;

    protected override void Repair(float deltaTime)
    {
        var ship = template.ship;
        // With 5 damage left and a repair value of 8, both change by 5.
        var amount = MathF.Min(Hole.Damage, GetRepairValue(deltaTime));
        ship.ApplyDamage(-amount, DamageType.Heal);
        Hole.DecreaseDamage(amount);
        if (ship.CurrentHp >= ship.TotalHp || Hole.IsRepaired) ForceFinish();
        BattleEventManager.SendEvent(BattleEvents.ShipHealthChanged, ship);
        BattleEventManager.SendEvent(BattleEvents.ShipHealthRepaired, (Crew, ship, amount));
    }
}
