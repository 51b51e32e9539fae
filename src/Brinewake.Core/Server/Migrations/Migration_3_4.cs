/*
 * Chooses the active ship, updates captain ids and gives the default captain to ships without one,
 * then checks decks and hull upgrades.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server.Migrations;

sealed class Migration_3_4(MigrationData data) : AbstractProfileMigration(3, data)
{
    public override void Apply(ServerProfileData profile, string stored)
    {
        // The first squad entry wins; without a stored squad the profile must have at least one
        // ship.
        profile.activeShip = JObject.Parse(stored)["profile"]?["squad"] is JArray squad ? (string?)squad[0] : profile.ships[0].id;
        UpdateCaptainsId(profile);
        profile.AddCaptain(GameParameters.defaultCaptain, 1);
        foreach (var ship in profile.ships)
            if (string.IsNullOrEmpty(ship.captain)) ship.captain = GameParameters.defaultCaptain;
        FixShipsEquipment(profile);
        UpdateShipUpgrades(profile);
    }
}
