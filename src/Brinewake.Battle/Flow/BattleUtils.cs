namespace Brinewake.Battle.Flow;

/// <summary>Rules shared by battle, abilities and lobby, added to Utils as extension members.</summary>
public static class BattleUtils
{
    extension(Utils)
    {
        /// <summary>Whether an item matches a list of ids, item types and tags.</summary>
        public static bool FiltersCheck(AbstractEquipment item, IReadOnlyCollection<string>? filters, bool emptyResult)
        {
            if (filters is not { Count: > 0 }) return emptyResult;
            return filters.Contains(item.TemplateId) || filters.Contains(Utils.WriteEnum(item.Data.Type))
                || item.Data.Template.filterTags?.Any(filters.Contains) == true;
        }

        public static bool FiltersCheck(Ship ship, IReadOnlyCollection<string>? filters, bool emptyResult) =>
            filters is { Count: > 0 } ? filters.Contains(ship.Data.templateId) || filters.Contains("ship") : emptyResult;

        /// <summary>Sorts the list in place, the preferred target first.</summary>
        public static List<AbstractItemNode> OrderTargetsByWeight(AbstractItemNode attacker, List<AbstractItemNode> targets) =>
            TargetWeights.Current.Order(attacker, targets);

        public static Dictionary<string, float> CollectWeightsForRangeTarget(AbstractItemNode attacker, AbstractItemNode target)
        {
            TargetWeights.Current.ReInit(attacker.Item);
            return (attacker.Item.TargetSelectionWeights ?? []).ToDictionary(function => function.GetType().Name,
                function => function.GetWeight(target));
        }

        /// <summary>Always 0: guns have no such rating.</summary>
        public static float GetWeaponDPS(Weapon weapon) => 0;
        public static float GetShipPower(Ship ship) => ship.TotalHp;

        /// <summary>Whether the ship could carry the captain after the current one, or the items in his place, have been removed.</summary>
        public static bool WillCaptainFitOnShip(CaptainTemplate template, Ship ship)
        {
            if (template.IsTemporary) return true;
            var captain = ItemFactory.CreateItem(new CrewData(template.crewTemplateId),
                UserProfile.Instance.GetItemUpgradeInfo(template.crewTemplateId));
            var leaving = ship.captainUnit?.Weight ?? ItemsInCaptainsPlace(ship).Sum(item => item.Weight);
            return ship.MaxWeight - ship.EquipmentWeight + leaving >= captain.Weight;
        }

        /// <summary>A ship for display, without an owner.</summary>
        public static Ship ShipTemplateToShip(ShipTemplate template) => new(new ShipData(template.id), false, null);
    }

    static IEnumerable<AbstractEquipment> ItemsInCaptainsPlace(Ship ship)
    {
        var place = Utils.FindSlotForCaptain(ship.Data.template.slots, ship.Upgrades);
        return ship.Slots.Find(slot => slot.coords == place)?.Equipment.OfType<AbstractEquipment>() ?? [];
    }
}
