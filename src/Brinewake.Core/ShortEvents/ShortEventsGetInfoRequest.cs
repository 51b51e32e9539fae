namespace Brinewake.Core.ShortEvents;

/// <summary>Returns the running events and removes the points of those that are over. Its operation id really lacks the last letter.</summary>
public sealed class ShortEventsGetInfoRequest() : ProfileRequest("ShortEventsGetInfoReques")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        string[] active = [.. ShortEventsScheduleTemplateList.GetCurrentEvents().Select(record => record.id)];
        var records = container.profile.activeShortEventsData ??= [];
        // A battle still counts for the event in which it began.
        var fought = container.battleStake == null ? null : container.currentBattleShortEventId;
        records.RemoveAll(record => record.eventRecordTemplateId != fought && !active.Contains(record.eventRecordTemplateId));
        records.AddRange(active.Where(id => container.profile.GetServerShortEventPlayerData(id) == null)
            .Select(id => new ServerShortEventPlayerData(id)).ToArray());
        container.profile.CheckFaction();
        return new ShortEventsGetInfoResponse { activeEvents = active };
    }
}
