namespace Brinewake.Core.Skirmish;

/// <summary>What the places of one bracket of a league earn.</summary>
public sealed class LeagueRangeRewardData
{
    public int minPlace, maxPlace;
    public string rewardTag = "";
}
