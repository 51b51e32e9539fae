/*
 * Applies the launcher's abilities to a sailor who has just been summoned, at most one of them
 * taking effect, and may summon a second one beside him.
 */
namespace Brinewake.Battle.Weapons;

public sealed class SkeletonLauncher(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) : Weapon(slot, data, upgrades)
{
    public override void ItemSummoned(AbstractEquipment item)
    {
        var crew = (Crew)item;
        if (GetBattleAbility<BadLanding>() is { } landing && landing.TryApply(crew)) return;
        // Owning SkeletonNoDamage rules out DoubleSummon even when its own TryApply fails, because
        // the else belongs to the ownership check.
        if (GetBattleAbility<SkeletonNoDamage>() is { } unharmed) unharmed.TryApply(crew);
        else if (GetBattleAbility<DoubleSummon>() is { } twice && twice.TryApply()) SummonBeside(crew.GraphNode.CurrentNode);
    }

    void SummonBeside(GraphNode landed)
    {
        // If no neighbouring node on the same ship is free, the second summon is dropped.
        var free = landed.Neighbours.FindAll(node => !node.isSink && node.Free && Graph.GraphNode.OnSameShip(node, landed));
        if (free.Count > 0 && GetBattleAbility<SummonCannonball>() is { } summon) summon.Apply(Utils.Random(free)!, false);
    }
}
