namespace Brinewake.Benchmarks.Careers;

/// <summary>Merges three equal pieces of gear into a better one, and equips the current ship with the best of each kind.</summary>
static class Fittings
{
    const int Alike = 3;

    public static void Improve(Rules rules)
    {
        while (Spare(rules.Me) is { } pieces) rules.Ask<BaseResponse>(new ShipGearFuseRequest(pieces));
        var best = rules.Me.shipGear.GroupBy(piece => Template(piece).GearType).ToDictionary(kind => kind.Key,
            kind => kind.MaxBy(piece => Template(piece).rarity)!.id!);
        foreach (var kind in best.Keys) Open(rules, (int)kind);
        var ship = rules.Me.GetShip(rules.Me.activeShip)!;
        var fitting = best.Where(kind => HasPlace(rules, (int)kind.Key)).ToDictionary(kind => Utils.WriteEnum(kind.Key), kind => kind.Value);
        if (fitting.Any(piece => ship.gear.GetValueOrDefault(piece.Key) != piece.Value))
            rules.Ask<BaseResponse>(new ShipGearSetRequest(ship.id!, fitting));
    }

    static IEnumerable<string>? Spare(ServerProfileData me) =>
        me.shipGear.GroupBy(piece => piece.templateId!)
            .FirstOrDefault(kind => kind.Count() >= Alike && ShipGearList.GetNextRarityTemplate(ShipGearList.Get(kind.Key)) != null)?.Take(Alike)
                .Select(piece => piece.id!);

    static void Open(Rules rules, int place)
    {
        var (ship, price) = (rules.Ship.id, GameParameters.shipGearSlotPrice);
        var held = rules.Me.GetShipUpgradeData(ship);
        if (!HasPlace(rules, place)
            && ShipUpgradeList.GetMaxGearPoints(ship, held?.level ?? 1) - (held?.GetUnlockedGearSlotsCount() ?? 0) * price >= price)
            rules.Ask<BaseResponse>(new ShipGearUnlockSlotRequest(ship, place));
    }

    static bool HasPlace(Rules rules, int place) => rules.Me.GetShipUpgradeData(rules.Ship.id)?.GetGearSlotState(place) == true;
    static ShipGearTemplate Template(ServerShipGearData piece) => ShipGearList.Get(piece.templateId!);
}
