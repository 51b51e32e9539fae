namespace Brinewake.Core.ShortEvents;

/// <summary>What the player has earned in one event.</summary>
public sealed class ShortEventPlayerData(string eventRecordTemplateId)
{
    public string eventRecordTemplateId = eventRecordTemplateId;
    public int points;
}
