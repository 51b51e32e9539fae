namespace Brinewake.Core.Skirmish;

/// <summary>The reward for a range of places in a league.</summary>
public sealed class LeagueRangeRewardData
{
    public int minPlace, maxPlace;
    public string rewardTag = "";
}
