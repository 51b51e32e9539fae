/*
 * Chooses how a shot finds its victim. Each call makes a new selector, so the obstacle list of a
 * BulletTargetSelector is not shared.
 */
namespace Brinewake.Battle.Targets;

public static class TargetSelectors
{
    public static IRangeAttackTargetSelector Create(AttackPattern pattern) => pattern switch
    {
        AttackPattern.StraightCannonball => new StraightCannonballTargetSelector(),
        AttackPattern.StraightBullet => new BulletTargetSelector(),
        _ => new DefaultTargetSelector(),
    };
}
