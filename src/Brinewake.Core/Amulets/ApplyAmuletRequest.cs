/*
 * Parses the storage name and then takes one of two routes. The default storage gets the amulet at
 * once, while the raid storage first has to pass CheckRaid and the test for predefined amulets.
 * Failures found here come back as coded refusals, whereas a duplicate or an empty stock surfaces
 * as an exception from ServerAmuletStorageData.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Amulets;

/// <summary>Puts an amulet on a ship for its next battle, in the raid or elsewhere.</summary>
public sealed class ApplyAmuletRequest(string amulet, string ship, string storage) : ProfileRequest("ApplyAmuletRequest")
{
    const int RaidIsOver = 1, ShipIsLost = 2, NoStorage = 3;

    [JsonProperty] public string amulet = amulet;
    [JsonProperty] public string ship = ship;
    [JsonProperty] public string storage = storage;

    [JsonConstructor] ApplyAmuletRequest() : this("", "", "") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (!Utils.TryParseEnum<ServerAmuletStorageType>(storage, out var kind)) return Refuse($"Unsupported storage type {storage}.", NoStorage);
        if (kind == ServerAmuletStorageType.Default) profile.amuletsStorage.ApplyAmuletOnShip(ship, amulet, kind);
        else if (CheckRaid(profile.raidData) is { } refusal) return refusal;
        else profile.amuletsStorage.ApplyRaidAmuletOnShip(ship, amulet);
        return new BaseResponse();
    }

    BaseResponse? CheckRaid(ServerRaidData? raid)
    {
        // When the stored raid is not the first active one, its claimed reward and destroyed ships
        // do not count, so null lets the amulet through.
        if (raid == null || ShortEventsScheduleTemplateList.GetFirstActiveEvent(EventType.Raid)?.id != raid.raidRecordId) return null;
        if (raid.isRewardClaimed) return Refuse("Can't apply amulets after reward claim.", RaidIsOver);
        return raid.GetPlayerShip(ship)?.IsDestroyed() == true ? Refuse($"Ship {ship} is destroyed.", ShipIsLost) : null;
    }
}
