/*
 * Groups attack patterns by fixed lists.
 */
namespace Brinewake.Core.Attacks;

public static class AttackPatternHelper
{
    public static bool IsStraight(AttackPattern pattern) => pattern is AttackPattern.StraightBullet or AttackPattern.StraightCannonball;
    /// <summary>
    /// Written as an exclusion, so None counts as item related too, as would a new pattern.
    /// </summary>
    public static bool IsItemRelated(AttackPattern pattern) => pattern is not (AttackPattern.RandomEmpty or AttackPattern.RandomAny);
}
