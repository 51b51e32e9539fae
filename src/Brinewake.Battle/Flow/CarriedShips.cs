namespace Brinewake.Battle.Flow;

/// <summary>How ships take their wounds from fight to fight, in raids and armadas alike.</summary>
public static class CarriedShips
{
    extension(CarriedShip carried)
    {
        /// <summary>Who was only summoned for this fight does not sail on.</summary>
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

        /// <param name="isSpent">Whether a sailor who is brought along can no longer rise from the dead.</param>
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

        /// <summary>The hull has lost this health already: mending the holes brings it back.</summary>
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

    /// <summary>Whole points. Ratios come back a hair too large, which must not cost another one.</summary>
    static float Share(float missing, float ratio) => float.IsFinite(ratio) ? MathF.Ceiling(MathF.Round(missing * ratio, 2)) : 0;

    extension(RaidShipEquipmentData record)
    {
        /// <summary>What has no health of its own, or is about to rise again, counts as sound.</summary>
        public void UpdateHP(AbstractEquipment item) => record.healthRatio = item.IsDestroyed ? 0 : item.CurrentHp <= 0 ? 1 : item.HpRatio;
    }
}
