namespace Brinewake.Core.ShortEvents;

/// <summary>Which events run now. The points of those that are over go. The name it travels under lacks its last letter.</summary>
public sealed class ShortEventsGetInfoRequest() : ProfileRequest("ShortEventsGetInfoReques")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        string[] active = [.. ShortEventsScheduleTemplateList.GetCurrentEvents().Select(record => record.id)];
        var records = container.profile.activeShortEventsData ??= [];
        records.RemoveAll(record => !active.Contains(record.eventRecordTemplateId));
        records.AddRange(active.Where(id => container.profile.GetServerShortEventPlayerData(id) == null)
            .Select(id => new ServerShortEventPlayerData(id)).ToArray());
        return new ShortEventsGetInfoResponse { activeEvents = active };
    }
}
