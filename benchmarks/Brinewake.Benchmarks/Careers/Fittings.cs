/*
 * Improve first fuses gear until no trio is left, then hands out the remaining pieces ship by
 * ship, unlocking places where the points suffice. All changes go through requests to the rules,
 * and the profile is read again afterwards to count what got better.
 */
namespace Brinewake.Benchmarks.Careers;

/// <summary>Merges three equal pieces of gear into a better one. Each ship of the fleet wears the best that is left, the current one chooses first.</summary>
static class Fittings
{
    const int Alike = 3;

    /// <summary>Returns how many places on ships have got a better piece.</summary>
    public static int Improve(Rules rules)
    {
        // What each ship wears is noted before fusing, as the count at the end compares against
        // it.
        var (me, before) = (rules.Me, rules.Me.ships.ToDictionary(ship => ship.id!, ship => Worn(rules.Me, ship)));
        while (Spare(me) is { } pieces) rules.Ask<BaseResponse>(new ShipGearFuseRequest(pieces));
        var (left, improved) = (me.shipGear.ToList(), 0);
        foreach (var ship in me.shipyard.OfType<string>().OrderByDescending(id => id == me.activeShip).Select(id => me.GetShip(id)!))
        {
            // Takes the rarest piece of each type that has a place. HasPlace may send an unlock
            // request, so ToArray is needed to evaluate the query just once, before the chosen
            // pieces leave the list.
            var best = left.GroupBy(piece => Template(piece).GearType).Select(kind => kind.MaxBy(piece => Template(piece).rarity)!)
                .Where(piece => HasPlace(rules, ship.templateId!, (int)Template(piece).GearType)).ToArray();
            left.RemoveAll(best.Contains);
            if (Array.Exists(best, piece => !ship.gear.ContainsValue(piece.id!)))
                rules.Ask<BaseResponse>(new ShipGearSetRequest(ship.id!, best.ToDictionary(piece => Utils.WriteEnum(Template(piece).GearType), piece => piece.id!)));
            // An empty place counts as -1, so filling it is an improvement even with the lowest
            // rarity. Swapping in a piece of equal rarity is not.
            improved += Worn(me, ship).Count(place => place.Value > before[ship.id!].GetValueOrDefault(place.Key, -1));
        }
        return improved;
    }

    static Dictionary<GearType, int> Worn(ServerProfileData me, ServerShipData ship) =>
        ship.gear.Values.Select(me.GetShipGear).OfType<ServerShipGearData>().Select(Template).ToDictionary(piece => piece.GearType, piece => (int)piece.rarity);

    static IEnumerable<string>? Spare(ServerProfileData me) =>
        me.shipGear.GroupBy(piece => piece.templateId!)
            .FirstOrDefault(kind => kind.Count() >= Alike && ShipGearList.GetNextRarityTemplate(ShipGearList.Get(kind.Key)) != null)?.Take(Alike)
                .Select(piece => piece.id!);

    /// <summary>Opens the place if the ship has been upgraded far enough.</summary>
    static bool HasPlace(Rules rules, string ship, int place)
    {
        var (held, price) = (rules.Me.GetShipUpgradeData(ship), GameParameters.shipGearSlotPrice);
        if (held?.GetGearSlotState(place) == true) return true;
        // Places already open have used up their price. At a price of 3 with two places open, a
        // third needs 9 points.
        if (ShipUpgradeList.GetMaxGearPoints(ship, held?.level ?? 1) - (held?.GetUnlockedGearSlotsCount() ?? 0) * price < price) return false;
        rules.Ask<BaseResponse>(new ShipGearUnlockSlotRequest(ship, place));
        return true;
    }

    static ShipGearTemplate Template(ServerShipGearData piece) => ShipGearList.Get(piece.templateId!);
}
