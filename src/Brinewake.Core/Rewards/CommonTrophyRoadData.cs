namespace Brinewake.Core.Rewards;

/// <summary>One reward on a strip along a rating.</summary>
public sealed class CommonTrophyRoadData
{
    public string rewardTag = "";
    /// <summary>Reached at this many points.</summary>
    public int rating;
}
