/*
 * Turns three pieces with the same template into one of the next rarity. Execute makes its checks
 * before it changes anything, so a refusal leaves the profile as it was. Then it takes off and
 * removes the old pieces, puts the new one on a ship and adds it to the profile as a reward.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Gear;

/// <summary>Fuses three equal pieces of gear into a better one. A ship that wore one of them gets the new one.</summary>
public sealed class ShipGearFuseRequest(IEnumerable<string> gear) : ProfileRequest("ShipGearFuseRequest")
{
    const int Needed = 3;

    [JsonProperty] public List<string> gear = [.. gear];

    [JsonConstructor] ShipGearFuseRequest() : this([]) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        // Repeated ids count once, so sending one piece three times is refused as a count of 1.
        var (profile, ids) = (container.profile, gear.Distinct().ToArray());
        if (ids.Length != Needed) return Refuse($"Wrong fuse items count {ids.Length}");
        if (Array.Find(ids, id => profile.GetShipGear(id) == null) is { } unknown) return Refuse($"Gear with id {unknown} not found in profile");
        var kinds = Array.ConvertAll(ids, id => profile.GetShipGear(id)!.templateId!);
        if (kinds.Distinct().Count() > 1) return Refuse("Fuse array has different template id");
        if (ShipGearList.GetNextRarityTemplate(ShipGearList.Get(kinds[0])) is not { } better)
            return Refuse("There is no better rarity for " + kinds[0]);

        ServerShipData? wearer = null;
        foreach (var id in ids)
        {
            var ship = TakeOff(profile, id);
            // Only the first wearer found, in the order of the ids, gets the new piece; other
            // ships are left with an empty slot.
            wearer ??= ship;
            profile.RemoveShipGear(id);
        }
        var piece = new ServerShipGearData(NewId(profile), better.id);
        wearer?.EquipGear(Utils.WriteEnum(better.GearType), piece.id!);
        var reward = new ServerReward { shipGear = [piece] };
        profile.AddReward(reward);
        return new BaseRewardResponse { reward = reward };
    }

    static ServerShipData? TakeOff(ServerProfileData profile, string gearId)
    {
        // Null if no ship wears the piece. Otherwise the ship holds this value, so First below
        // finds its slot.
        var ship = Array.Find(profile.ships, ship => ship.gear.ContainsValue(gearId));
        ship?.EquipGear(ship.gear.First(slot => slot.Value == gearId).Key, "");
        return ship;
    }

    static string NewId(ServerProfileData profile)
    {
        string id;
        // Draws again while an owned piece already has the id, since pieces are found by it.
        do id = Utils.Random().ToString(); while (profile.GetShipGear(id) != null);
        return id;
    }
}
