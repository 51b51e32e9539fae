namespace Brinewake.Lobby.Missions;

public enum MilestoneState
{
    Unavailable,
    /// <summary>The one before waits.</summary>
    PointsEarned,
    Available,
    Claimed,
}
