namespace Brinewake.Battle.Weapons;

public sealed class SkeletonLauncher(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) : Weapon(slot, data, upgrades)
{
    public override void ItemSummoned(AbstractEquipment item)
    {
        var crew = (Crew)item;
        if (GetAbility(WeaponAbilityType.BadLanding) is BadLanding landing && landing.TryApply(crew)) return;
        if (GetAbility(WeaponAbilityType.SkeletonNoDamage) is SkeletonNoDamage unharmed) unharmed.TryApply(crew);
        else if (GetAbility(WeaponAbilityType.DoubleSummon) is DoubleSummon twice && twice.TryApply()) SummonBeside(crew.GraphNode.CurrentNode);
    }

    void SummonBeside(GraphNode landed)
    {
        var free = landed.Neighbours.FindAll(node => !node.isSink && node.Free && Graph.GraphNode.OnSameShip(node, landed));
        if (free.Count > 0 && GetAbility(WeaponAbilityType.SummonCannonball) is SummonCannonball summon) summon.Apply(Utils.Random(free)!, false);
    }
}
