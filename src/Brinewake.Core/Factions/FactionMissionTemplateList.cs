/*
 * Keeps faction missions grouped by event; the index is filled as rows are added and emptied with
 * the table.
 */
namespace Brinewake.Core.Factions;

public sealed class FactionMissionTemplateList : AbstractTemplateList<FactionMissionTemplateList, FactionMissionTemplate>
{
    readonly Dictionary<string, List<FactionMissionTemplate>> byEvent = [];

    /// <summary>
    /// Null if no mission names the event. The index's own list is returned, not a copy.
    /// </summary>
    public static List<FactionMissionTemplate>? GetMissionsForEvent(string eventId) => Instance.byEvent.GetValueOrDefault(eventId);

    protected override void ItemAdded(FactionMissionTemplate item) => byEvent.Entry(item.factionEventId).Add(item);
    protected override void OnClear() => byEvent.Clear();
}
