namespace Brinewake.Battle.Flow;

/// <summary>Rules that battle, abilities and lobby share. They are called as members of Utils.</summary>
public static class BattleUtils
{
    extension(Utils)
    {
        /// <summary>Whether an item is meant by a list of ids, item types and tags.</summary>
        public static bool FiltersCheck(AbstractEquipment item, IReadOnlyCollection<string>? filters, bool emptyResult)
        {
            if (filters is not { Count: > 0 }) return emptyResult;
            return filters.Contains(item.TemplateId) || filters.Contains(Utils.WriteEnum(item.Data.Type))
                || item.Data.Template.filterTags?.Any(filters.Contains) == true;
        }

        public static bool FiltersCheck(Ship ship, IReadOnlyCollection<string>? filters, bool emptyResult) =>
            filters is { Count: > 0 } ? filters.Contains(ship.Data.templateId) || filters.Contains("ship") : emptyResult;

        /// <summary>Sorts the list in place, the most wanted target first.</summary>
        public static List<AbstractItemNode> OrderTargetsByWeight(AbstractItemNode attacker, List<AbstractItemNode> targets) =>
            TargetWeights.Current.Order(attacker, targets);

        public static Dictionary<string, float> CollectWeightsForRangeTarget(AbstractItemNode attacker, AbstractItemNode target)
        {
            TargetWeights.Current.ReInit(attacker.Item);
            return (attacker.Item.TargetSelectionWeights ?? []).ToDictionary(function => function.GetType().Name,
                function => function.GetWeight(target));
        }

        /// <summary>Guns have no rating of their own.</summary>
        public static float GetWeaponDPS(Weapon weapon) => 0;
        public static float GetShipPower(Ship ship) => ship.TotalHp;

        /// <summary>Whether the ship can carry the captain once its present one, or whatever stands in his place, has left.</summary>
        public static bool WillCaptainFitOnShip(CaptainTemplate template, Ship ship)
        {
            if (template.IsTemporary) return true;
            var captain = ItemFactory.CreateItem(new CrewData(template.crewTemplateId),
                UserProfile.Instance.GetItemUpgradeInfo(template.crewTemplateId));
            var leaving = ship.captainUnit?.Weight ?? ItemsInCaptainsPlace(ship).Sum(item => item.Weight);
            return ship.MaxWeight - ship.EquipmentWeight + leaving >= captain.Weight;
        }

        /// <summary>A ship to look at, without an owner.</summary>
        public static Ship ShipTemplateToShip(ShipTemplate template) => new(new ShipData(template.id), false, null);
    }

    static IEnumerable<AbstractEquipment> ItemsInCaptainsPlace(Ship ship)
    {
        var place = Utils.FindSlotForCaptain(ship.Data.template.slots, ship.Upgrades);
        return ship.Slots.Find(slot => slot.coords == place)?.Equipment.OfType<AbstractEquipment>() ?? [];
    }
}
