namespace Brinewake.Core.Factions;

/// <summary>The player's side in the faction event.</summary>
public sealed class FactionPlayerData
{
    public string eventId = "", factionId = "";
    public bool isEnded;
    public int points;
    /// <summary>Set once the reward has been claimed.</summary>
    public bool isWinner;

    public bool IsFactionEventActive => factionId != "" && UserProfile.GetShortEventData(eventId) != null;

    public ServerFactionData ToServerData() => new() { factionEventId = eventId, selectedFactionId = factionId, isEnded = isEnded, points = points };

    /// <summary>The event id is kept.</summary>
    public void Clear() => (factionId, isEnded, points) = ("", false, 0);
}
