namespace Brinewake.Core.Builds;

/// <summary>Finds positions for a list of items and the sailors who operate them.</summary>
public sealed class DeckLayout
{
    readonly int column;
    readonly Vector2Int[] cells;
    readonly HashSet<(Vector2Int, int Layer)> taken = [];
    readonly List<string> entries = [];
    readonly float limit;
    int weight;

    DeckLayout(ShipTemplate ship, ICollection<int> hulls, string captain, int column, float load)
    {
        this.column = column;
        cells = [.. ship.slots.Where(slot => slot.requiredUpgrade == 0 || hulls.Contains(slot.requiredUpgrade)).Select(slot => slot.coords)];
        limit = ship.CalcMaxWeight(hulls) * load;
        weight = CrewTemplateList.TryGetValue(CaptainTemplateList.Get(captain).crewTemplateId, out var sailor) ? sailor.weight : 0;
        var seat = ship.InitialEquipment!.captainSlotCoords;
        Put(seat, EquipmentTemplate.CAPTAIN_SLOT, 0);
        taken.Add((seat, 1));
    }

    /// <summary>Places the parts in turn, again and again, until the ship is full. Returns the deck in the format of the tables.</summary>
    /// <param name="hulls">The ship's hull upgrades.</param>
    /// <param name="column">Where the first part is placed; the others follow around it.</param>
    /// <param name="parts">Items, each followed by a plus sign and its sailor if it has one.</param>
    /// <param name="load">The share of the maximum weight that is used.</param>
    public static string Fill(ShipTemplate ship, ICollection<int> hulls, string captain, int column, string[] parts, float load = 1)
    {
        var deck = new DeckLayout(ship, hulls, captain, column, load);
        // Barrels and kegs are placed only once for each time that the list contains them.
        while (parts.Count(deck.Place) > 0) parts = [.. parts.Where(part => !IsAid(part))];
        return string.Join(',', deck.entries);
    }

    /// <summary>The items and sailors in a list of parts.</summary>
    public static string[] ItemsOf(string[] parts) => [.. parts.SelectMany(part => part.Split('+'))];

    static bool IsAid(string part) =>
        Utils.GetTemplateById(part.Split('+')[0]) is UtilityEquipmentTemplate { Type: not UtilityEquipmentType.Shield };
    public static bool IsLobber(AbstractEquipmentTemplate item) =>
        item is WeaponTemplate { weaponType: WeaponType.Mortar or WeaponType.Bomb or WeaponType.RocketLauncher or WeaponType.SkeletonLauncher };

    void Put(Vector2Int cell, string item, int layer)
    {
        entries.Add($"{cell.x}-{cell.y}-{item}-{layer}");
        taken.Add((cell, layer));
    }

    bool Place(string part)
    {
        var names = part.Split('+');
        var item = (AbstractEquipmentTemplate)Utils.GetTemplateById(names[0]);
        var hand = names.Length > 1 ? CrewTemplateList.Get(names[1]) : null;
        var shape = ShapeHelper.ToEquipSlotOffsets(item.shape);
        var hands = hand == null ? 0 : item is WeaponTemplate ? Math.Min(2, shape.Length) : 1;
        var isAlone = item is UtilityEquipmentTemplate { blockCrewLayer: true };
        var heavier = weight + item.weight + hands * (hand?.weight ?? 0);
        if (heavier > limit) return false;
        foreach (var cell in cells.OrderBy(cell => IsLobber(item) ? -cell.x : cell.x).ThenBy(cell => Math.Abs(cell.y - column))
            .ThenBy(cell => cell.y))
        {
            var covered = Array.ConvertAll(shape, offset => cell + offset);
            if (!Array.TrueForAll(covered, place => cells.Contains(place) && !taken.Contains((place, item.TargetLayer))
                && !(isAlone && taken.Contains((place, 0)))))
                continue;
            var free = covered.Where(place => !taken.Contains((place, 0))).Take(hands).ToArray();
            if (free.Length < hands) continue;
            Put(cell, item.id, item.TargetLayer);
            foreach (var place in covered) taken.Add((place, item.TargetLayer));
            if (isAlone) taken.UnionWith(covered.Select(place => (place, 0)));
            foreach (var place in free) Put(place, hand!.id, 0);
            weight = heavier;
            return true;
        }
        return false;
    }
}
