/*
 * Replaces the usual aiming state and lets the sniper ability decide which items do not block a
 * shot.
 */
namespace Brinewake.Battle.Crews;

/// <summary>A sailor whose shots pass obstacles.</summary>
public sealed class Sniper(Slot? slot, CrewData data, ItemUpgradeInfo? upgrades) : Crew(slot, data, upgrades)
{
    SniperAbility? sniperAbility;

    protected override void AfterInit()
    {
        base.AfterInit();
        sniperAbility = GetBattleAbility<SniperAbility>();
    }

    public override AbstractCrewState AimState() => new States.AimStateWithoutTarget();
    /// <summary>
    /// Without the ability the comparison with true gives false, and no item is ignored.
    /// </summary>
    public override bool IgnoreAsObstacleForRangeAttack(AbstractItemNode checkNode) =>
        sniperAbility?.ShouldBeIgnoredAsObstacle(checkNode.Item) == true;
}
