/*
 * Connects a client profile with the rules simulator for tests of operations. LogIn must come
 * first: it creates the document that Rules, Document and Player read, and gives the client its
 * own converted copy. A test then sends operations, waits with Settle, and looks at the stored
 * side with ChangesOf or compares both sides with AssertBothAgree.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Game.Tests;

/// <summary>
/// A logged-in player without a server. His operations go through the client's connection to the rules service and back. Afterwards both must have
/// the same data.
/// </summary>
public abstract class OperationTest : ProfileTest
{
    /// <summary>
    /// Rules, Document and Player look up the current objects at each use, so they stay right after
    /// another login, when a reference kept from before may not.
    /// </summary>
    protected static ServerSimulator Rules => ServerConnection.Instance.simulator;
    protected static SimulatorProfileContainer Document => Rules.userData;
    protected static ServerProfileData Player => Document.profile;

    protected void LogIn(Action<ServerProfileData>? change = null)
    {
        var record = NewRecord(Cell(0, 0, item: "mast"), Cell(0, 1, "sailor", "gun"));
        // Runs before the record is serialized, so the rules and the client both start with the
        // change.
        change?.Invoke(record);
        var document =
            ServerDataConverter.Serialize(new SimulatorProfileContainer { version = SimulatorProfileContainer.CurrentVersion, profile = record });
        UserProfile.SetProfile(ServerDataConverter.ConvertUserProfile(Rules.InitProfile(document)));
        Settle();
    }

    /// <summary>Waits until every answer has been applied.</summary>
    protected void Settle()
    {
        while (ServerConnection.IsBusy) Game.Frames(1);
    }

    /// <summary>Lists the fields of the stored profile that an action changes, with the new values of numbers and texts.</summary>
    protected string ChangesOf(Action action)
    {
        // A snapshot made by way of text, so later changes to the player do not reach it.
        var before = Stored();
        action();
        Settle();
        var after = Stored();
        // Compares the top level of the profile, so a change deep inside a list shows up as the
        // name of its field. A number or text comes with its new value, as in "hardCash 35". A
        // field that did not exist before counts as changed.
        return string.Join(", ", after.Properties().Where(field => !JToken.DeepEquals(field.Value, before[field.Name]))
            .Select(field => field.Value is JValue value ? $"{field.Name} {value}" : field.Name));
    }

    static JObject Stored() => JObject.Parse(ServerDataConverter.Serialize(Player));

    /// <summary>The data of a profile that screens display.</summary>
    static string Shown(ProfileData player) => JToken.FromObject(new
    {
        player.softCash,
        player.hardCash,
        player.captainMedals,
        player.skirmishRating,
        Counters = new[]
        {
            player.skirmishBasicRewardCounter,
            player.skirmishStreakRewardCounter,
            player.skirmishWinCounter,
            player.skirmishNextPredefinedEnemyIndex,
        },
        player.activeShip,
        player.shipyard,
        player.emptyShipyardSlots,
        Ships = player.ships.Select(ship => new
        {
            ship.id,
            ship.templateId,
            ship.repairTime,
            ship.captain,
            ship.gear,
            Deck = Utils.ClientEquipmentMapToServer(ship),
        }),
        player.unlockedShips,
        Captains = player.captains.Select(captain => $"{captain.templateId} {captain.upgradeLevel}"),
        player.shipUpgrades,
        Levels = player.shipParameterUpgrades.Select(level => $"{level.templateId} {level.level} {level.gearSlots}"),
        Gear = player.shipGear.Select(piece => $"{piece.id} {piece.templateId}"),
        Recipes = player.craftDataTemplates.Select(recipe => recipe.itemTemplateId),
        player.itemFragments,
        player.amuletsStorage,
        Boosters = player.boosters.Select(booster => $"{booster.templateId} {booster.count}"),
        player.activeBooster,
        Raid = player.raidData is { isStarted: true } raid ? raid.ToServerData() : null,
        Events = player.activeEventsData.Select(record => $"{record.eventRecordTemplateId} {record.points}"),
        Faction = player.factionData is { } side ? $"{side.eventId} {side.factionId} {side.points}" : "",
    }).ToString();

    /// <summary>
    /// Call Settle first if an operation is still under way, or the client lags behind the
    /// document.
    /// </summary>
    protected static void AssertBothAgree()
    {
        // Converts the stored profile afresh, the way the client gets it at login, and from a copy
        // so that the stored one is left untouched.
        var document =
            ServerDataConverter.ConvertUserProfile(ServerDataConverter.Deserialize<ServerProfileData>(ServerDataConverter.Serialize(Player)))!;
        // Compared as indented text, so a failure points to the place that differs. A raid that
        // has not started counts as none on both sides.
        Assert.That(Shown(UserProfile.Instance), Is.EqualTo(Shown(document)));
        // Equal sides can still be wrong together, so the document is also checked by itself.
        ProfileChecker.Check(document);
        Assert.That(ProfileChecker.errorBag, Is.Empty);
    }
}
