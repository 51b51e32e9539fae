namespace Brinewake.Battle.Flow;

/// <summary>Carries the damage of ships from battle to battle in raids and armadas.</summary>
public static class CarriedShips
{
    extension(CarriedShip carried)
    {
        /// <summary>Summoned units are not carried over.</summary>
        public void Store(Ship ship, List<ShipDamageInfo> holes)
        {
            (carried.healthRatio, carried.damage) = (ship.HpRatio, holes);
            foreach (var item in ship.Equipment)
            {
                if (Array.IndexOf(item.BaseSlot!.Equipment, item) < 0) continue;
                var record = carried.FindEquipmentData(item.TemplateId, item.SlotCoords);
                if (record == null) carried.equipment.Add(record = new(item.TemplateId, item.SlotCoords));
                record.UpdateHP(item);
            }
        }

        /// <param name="isSpent">Whether a sailor can no longer be resurrected.</param>
        public void Restore(Ship ship, Func<Crew, bool> isSpent)
        {
            ship.SetHealth(ship.TotalHp * carried.healthRatio);
            foreach (var item in ship.Equipment)
            {
                if (carried.FindEquipmentData(item.TemplateId, item.SlotCoords) is not { } record) continue;
                item.SetHealth(item.TotalHp * record.healthRatio);
                item.Model?.UpdateHealthBar();
                if (item is Crew crew && isSpent(crew)) crew.ResurrectionAbility?.MarkAsFullyUsed();
            }
        }

        /// <summary>Recreates the holes for damage the hull already has, so that repairing them restores its health.</summary>
        public void ReopenHoles(Ship ship, SimpleBattleLogic rules)
        {
            var left = ship.TotalHp - ship.CurrentHp;
            var missing = left;
            foreach (var hole in carried.damage)
            {
                var damage = Math.Min(Share(missing, hole.damageRatio), left);
                if (damage <= 0) continue;
                rules.CreateHole(ship, rules.graph.GetNode(new(hole.nodeX, hole.nodeY)), damage);
                left -= damage;
            }
        }
    }

    /// <summary>Rounds up to whole points, after removing tiny inaccuracies of the stored ratios.</summary>
    static float Share(float missing, float ratio) => float.IsFinite(ratio) ? MathF.Ceiling(MathF.Round(missing * ratio, 2)) : 0;

    extension(RaidShipEquipmentData record)
    {
        /// <summary>Items without health of their own, and sailors about to be resurrected, are stored as intact.</summary>
        public void UpdateHP(AbstractEquipment item) =>
            record.healthRatio = item.IsDestroyed ? 0 : item.CurrentHp <= 0 || item is Crew { LiesDead: true } ? 1 : item.HpRatio;
    }
}
