/*
 * Moves owned and equipped amulets from the raid data of the stored JSON into the amulet storage,
 * then gives every ship the default captain, replacing earlier choices.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server.Migrations;

sealed class Migration_15_16(MigrationData data) : AbstractProfileMigration(15, data)
{
    public override void Apply(ServerProfileData profile, string stored)
    {
        // If the path is absent this is null and both transfers are skipped.
        var old = JObject.Parse(stored).SelectToken("$.profile.raid_data.amulets_storage");
        if (old?["amulets"]?.ToObject<List<ServerAmuletData>>() is { } amulets) profile.amuletsStorage.PopulateWithOldAmuletsData(amulets);
        if (old?["equipped_amulets"]?.ToObject<Dictionary<string, List<string>>>() is { } equipped)
            profile.amuletsStorage.PopulateWithOldRaidAmuletsData(equipped);
        SetDefaultCaptains(profile);
    }
}
