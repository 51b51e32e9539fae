/*
 * Ties one sailor to one serving place and offers him the gun there. The check looks at the gun,
 * its targets and the enemies nearby, in that order. The static CalcWeight rates any pair of place
 * and sailor, so it can be asked before a template exists.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

/// <summary>Serving a gun at one of its places.</summary>
public sealed class WeaponSpecialTaskTemplate(WeaponSpecialNode specialNode, CrewNode crewNode) : AbstractCrewTaskTemplate
{
    public readonly WeaponSpecialNode specialNode = specialNode;
    /// <summary>
    /// Fixed at creation, while specialNode.crewNode can change. As soon as the two differ, the
    /// offer lapses.
    /// </summary>
    public readonly CrewNode crewNode = crewNode;

    public override CrewTaskType Type => CrewTaskType.WeaponSpecial;
    public override bool CanBeExecutedInBoarding => specialNode.GetFirstWeapon() is { weapon.CanBeUsedInBoarding: true };
    public override CrewNode? SpecificCrew => specialNode.crewNode;
    protected override GraphNode Place => specialNode.node;
    public override bool ShouldBeRemoved() => specialNode.AllWeaponsDestroyed() || specialNode.crewNode != crewNode;
    public override AbstractCrewTask GenerateTask(Crew crew) => new WeaponSpecialTask(this, crew);

    public override bool IsSameOffer(AbstractCrewTaskTemplate other) =>
        other is WeaponSpecialTaskTemplate its && its.specialNode == specialNode && its.crewNode == crewNode;

    protected override bool ExecuteAdditionalCheck(Crew crew)
    {
        if (specialNode.crewNode != crew.CrewNode || specialNode.GetFirstWeapon() is not { } weaponNode) return false;
        if (!weaponNode.weapon.CanBeUsed() || !weaponNode.weapon.HasTargetsToAttack() || HasEnemyInDefenseRadius(weaponNode)) return false;
        // A sailor who prefers attack serves the gun only when no nearest enemy is found. The
        // others leave it just for an enemy within their reload radius, or for a fight near the
        // gun to which they are already on their way.
        return crew.PreferAttackToWeapons
            ? weaponNode.graph.SelectNearestEnemyCrew(crew.CrewNode) == null
            : !crew.HasEnemyInWeaponReloadAttackRadius() && !IsDefendingGun(crew);
    }

    /// <summary>The way to an enemy beside the gun may first lead away from both.</summary>
    bool IsDefendingGun(Crew crew) =>
        crew.currentTask is MoveToEnemyTask fight && fight.TargetNode.ChebyshevDistance(specialNode.node) <= crew.WeaponReloadAttackRadius;

    static bool HasEnemyInDefenseRadius(WeaponNode weaponNode)
    {
        // Looks around each occupied place of the gun, so an enemy beside one gunner stops his
        // mates at this gun too.
        foreach (var place in weaponNode.places)
            if (!place.node.Free && weaponNode.graph.GetEnemyCrewNodeFromNeighbour(place.node, weaponNode.isPlayer) != null) return true;
        return false;
    }

    public override float CalcWeight(Crew crew) => CalcWeight(specialNode, crewNode);

    /// <summary>Prefers skilled sailors nearby, and guns that are intact and lack gunners.</summary>
    public static float CalcWeight(WeaponSpecialNode specialNode, CrewNode crewNode)
    {
        if (specialNode.GetFirstWeapon() is not { } weaponNode) return 0;
        weaponNode.CalcCrewUsage(out var active, out var total);
        // The sailor must not count against himself. If he is the only gunner of two, active falls
        // from 1 to 0 and the last term is 1 instead of 0.5.
        if (crewNode.crew.currentTask is WeaponSpecialTask task && task.SpecialNode.WeaponContains(weaponNode)) active--;
        return specialNode.GetCrewWeight(crewNode) + weaponNode.weapon.HpRatio + (1 - (float)active / total);
    }
}
