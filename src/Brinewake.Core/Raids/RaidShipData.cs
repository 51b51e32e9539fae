/*
 * Holds the client's working copy of a raid ship, made from a predefined build, from one of the
 * player's own ships or from ServerRaidShipData. Equipment is kept as a flat list of template ids
 * with cells and health, from which condition and power are worked out. The id decides where power
 * gets its upgrades: an id found in the table of builds uses that build, any other the user's
 * profile. ToShipData and ToServerData turn the ship into the forms used elsewhere.
 */
namespace Brinewake.Core.Raids;

/// <summary>A ship in a raid: the player's, a hired one or an enemy.</summary>
public sealed class RaidShipData : CarriedShip
{
    public string shipTemplateId = "";
    /// <summary>The ship's id, or that of the build it was created from.</summary>
    public string uniqueId = "";
    public string captainTemplateId = "";
    public List<RaidShipGearData> gear = [];
    /// <summary>
    /// Set only for a ship made from the player's own; ToServerData leaves it out, so it is empty
    /// after a round trip.
    /// </summary>
    public string ShipId = "";

    public RaidShipData() { }

    /// <summary>Creates a ship from a predefined build, with the captain's sailor in place of his marker.</summary>
    public RaidShipData(EquipmentTemplate build)
    {
        (shipTemplateId, uniqueId, captainTemplateId) = (build.shipTemplateId, build.id, build.captain?.templateId ?? "");
        // Stays null without a captain, and the length pattern below then skips his marker instead
        // of adding an empty item.
        var captain = build.captain == null ? null : CaptainTemplateList.Get(build.captain.templateId).crewTemplateId;
        foreach (var slot in build.equipmentMap)
            foreach (var id in slot.itemsTemplateId ?? [])
                if ((id == EquipmentTemplate.CAPTAIN_SLOT ? captain : id) is { Length: > 0 } item) Add(item, slot.Coords);
    }

    public RaidShipData(ShipData ship, ProfileData owner)
    {
        (ShipId, uniqueId, shipTemplateId) = (ship.id, ship.id, ship.templateId);
        UpdateShipData(ship, owner);
    }

    /// <summary>
    /// Takes over the ship's present captain, equipment and gear. The items are new and start at
    /// health 1, while the hull's health and damage stay as they were.
    /// </summary>
    public void UpdateShipData(ShipData ship, ProfileData owner)
    {
        captainTemplateId = ship.captain;
        equipment = [];
        foreach (var slot in ship.slots) foreach (var item in slot.Equipment.OfType<AbstractEquipmentData>()) Add(item.templateId, slot.coords);
        // The ship stores only ids of gear pieces, so the owner is asked for their templates.
        // Pieces he does not have are dropped first, which is what lets the selection rely on a
        // result.
        gear = [.. ship.gear.Where(piece => owner.GetShipGear(piece.Value) != null)
            .Select(piece => new RaidShipGearData { type = piece.Key, templateId = owner.GetShipGear(piece.Value)!.templateId })];
    }

    void Add(string itemTemplateId, Vector2Int coords) => equipment.Add(new(itemTemplateId, coords));

    /// <summary>
    /// Builds fresh equipment from the templates and places it by cell; health, damage and gear are
    /// not carried over.
    /// </summary>
    public ShipData ToShipData()
    {
        var ship = new ShipData(shipTemplateId) { id = uniqueId, captain = captainTemplateId };
        foreach (var item in equipment)
        {
            var data = ProfileData.GetEquipment(item.itemTemplateId);
            ship.GetSlot(item.slotX, item.slotY).SetEquipment(data, data.TargetLayer);
        }
        return ship;
    }

    // ---- condition

    IEnumerable<RaidShipEquipmentData> Crew => equipment.Where(item => CrewTemplateList.Contains(item.itemTemplateId));
    /// <summary>
    /// A sound hull is not enough: a ship whose sailors are all at 0, or that has none, is lost
    /// too.
    /// </summary>
    public bool IsDestroyed() => healthRatio == 0 || !Crew.Any(sailor => sailor.healthRatio > 0);
    /// <summary>
    /// Repair adds no sailors, so a ship without crew would still count as destroyed afterwards.
    /// </summary>
    public bool CanBeRepaired() => IsDestroyed() && Crew.Any();

    public void MarkAsDestroyed()
    {
        healthRatio = 0;
        foreach (var item in equipment) item.healthRatio = 0;
    }

    /// <summary>Restores everything. If two sailors share a cell, only the first is kept.</summary>
    public void Repair()
    {
        healthRatio = 1;
        // With three sailors on cell (2, 1), the first stays and two go; other items on that cell
        // are untouched.
        equipment = [.. equipment.Except(Crew.GroupBy(sailor => (sailor.slotX, sailor.slotY)).SelectMany(place => place.Skip(1)).ToArray())];
        foreach (var item in equipment) item.healthRatio = 1;
        damage.Clear();
    }

    // ---- power

    public bool IsMercenary => IsBasedOnFixedBuild;
    /// <summary>
    /// Also true of an enemy made from a build, so it does not by itself tell a hired ship from an
    /// enemy.
    /// </summary>
    public bool IsBasedOnFixedBuild => EquipmentTemplateList.Contains(uniqueId);

    /// <param name="calcActual">Whether damage reduces the power.</param>
    public int CalcPower(bool calcActual)
    {
        var profile = UserProfile.Instance;
        var (upgrades, captain, itemUpgrades) = EquipmentTemplateList.TryGetValue(uniqueId, out var build)
            ? (build.upgrades, build.captain as ICaptainInfo, build.itemUpgrades)
            : (profile.GetShipUpgrades(shipTemplateId), profile.GetCaptain(captainTemplateId), profile.itemUpgrades);
        // An item of power 40 at health 0.5 adds 20 to the actual power, but 40 to the full one.
        var items = equipment.Sum(item => MMUtils.CalcItemPower(item.itemTemplateId, itemUpgrades) * (calcActual ? item.healthRatio : 1));
        return MMUtils.CalcBuildPowerInternal(shipTemplateId, upgrades, captain, items, MMGamemode.Client);
    }

    public ServerRaidShipData ToServerData() => new()
    {
        shipTemplateId = shipTemplateId,
        healthRatio = healthRatio,
        uniqueId = uniqueId,
        captainTemplateId = captainTemplateId,
        equipment = equipment.ConvertAll(item => item.ToServerData()),
        damage = damage.ConvertAll(hole => hole.ToServerData()),
        gear = gear.ConvertAll(piece => piece.ToServerData()),
    };
}
