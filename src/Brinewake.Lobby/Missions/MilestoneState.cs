namespace Brinewake.Lobby.Missions;

public enum MilestoneState
{
    Unavailable,
    /// <summary>The previous milestone has not been claimed yet.</summary>
    PointsEarned,
    Available,
    Claimed,
}
