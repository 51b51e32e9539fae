/*
 * Ties a mission to one faction event and its points.
 */
namespace Brinewake.Core.Factions;

public sealed class FactionMissionTemplate : AbstractMissionTemplate
{
    [Needed("faction_event_id")] public string factionEventId = "";
    [Needed("points")] public int points;
}
