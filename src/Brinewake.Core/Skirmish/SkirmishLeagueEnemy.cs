/*
 * One rival in SkirmishLeagueData; both ratings are 0 until set.
 */
namespace Brinewake.Core.Skirmish;

public sealed class SkirmishLeagueEnemy
{
    public string name = "";
    public int rating, needRating;
}
