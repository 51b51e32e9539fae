namespace Brinewake.Core.Rewards;

/// <summary>One reward on a road along a rating.</summary>
public sealed class CommonTrophyRoadData
{
    public string rewardTag = "";
    /// <summary>Rating at which it is granted.</summary>
    public int rating;
}
