namespace Brinewake.Battle.Abilities;

static class Summoning
{
    /// <summary>Adds a unit to a ship. It joins the battle once its model has been loaded.</summary>
    public static void Join(AbstractEquipment unit, Slot slot, Ship ship, GraphNode node, SimpleBattleLogic battleLogic, Action onJoined)
    {
        unit.SetSlot(slot);
        ship.HandleItemEquip(unit);
        ship.shipObject!.GenerateSummonedItemObject(unit, _ =>
        {
            battleLogic.graph.AddSummonedItem(unit, node.coords, !ship.IsEnemy, battleLogic);
            onJoined();
        });
    }
}
