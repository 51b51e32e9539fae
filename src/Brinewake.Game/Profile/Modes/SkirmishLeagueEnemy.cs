/*
 * Describes one league opponent by name, rating and needed rating.
 */
namespace Brinewake.Profile.Modes;

public sealed class SkirmishLeagueEnemy
{
    public string name = "";
    public int rating, needRating;
}
