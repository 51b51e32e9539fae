namespace Brinewake.Core.ShortEvents;

/// <summary>The player's points in one event.</summary>
public sealed class ShortEventPlayerData(string eventRecordTemplateId)
{
    public string eventRecordTemplateId = eventRecordTemplateId;
    public int points;
}
