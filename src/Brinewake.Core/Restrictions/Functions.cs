/*
 * Lists the parts of the game that restriction rows can unlock. FunctionRestrictionsTemplateList
 * finds a row by a member's text name and parses row ids back, so a name changed here must also
 * change in the table.
 */
namespace Brinewake.Core.Restrictions;

/// <summary>Parts of the game that are unlocked one after another.</summary>
public enum Functions
{
    /// <summary>
    /// Explicit numbers keep the values independent of the order of the lines.
    /// </summary>
    [Name("campaign")] Campaign = 0,
    [Name("league")] League = 1,
    [Name("skirmish")] Skirmish = 2,
    [Name("craft")] Craft = 3,
    [Name("shop")] Shop = 4,
    [Name("missions")] Missions = 5,
    [Name("achievements")] Achievements = 6,
    [Name("items_info")] ItemsInfo = 7,
    [Name("daily_tasks")] DailyTasks = 8,
    [Name("shipyard")] Shipyard = 9,
    [Name("captains")] Captains = 10,
    [Name("ship_upgrade")] ShipUpgrade = 11,
    [Name("forge")] Forge = 12,
    [Name("battle_pass")] BattlePass = 13,
    [Name("boosters")] Boosters = 14,
    [Name("armada")] Armada = 15,
    [Name("short_event")] ShortEvent = 16,
    [Name("raid")] Raid = 17,
    [Name("ship_parameters_upgrade")] ShipParametersUpgrade = 18,
    [Name("level_required_10")] LevelRequired10 = 19,
}
