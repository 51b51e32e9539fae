/*
 * Takes its accuracy from a curve over the ships' distance and its neighbour attack chance from
 * MachinegunAbility. The loaded settings bring the curve, AfterInit the chance, and WillHitTarget
 * refreshes the accuracy before the base decides.
 */
namespace Brinewake.Battle.Weapons;

public sealed class Machinegun(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) : Weapon(slot, data, upgrades)
{
    Curve? accuracyCurve;

    public float NeighbourAttackChance { get; private set; }
    public override bool ShowReloadIndicator => false;

    /// <summary>
    /// OnSettingsLoaded casts to this type, so the two must change together.
    /// </summary>
    protected override ItemSettings WantedSettings() => new MachinegunSettings();

    protected override void AfterInit() =>
        NeighbourAttackChance = (GetBattleAbility<MachinegunAbility>()
            ?? throw new InvalidOperationException($"{TemplateId} is a machine gun without its ability")).NeighbourAttackChance;

    protected override void OnSettingsLoaded(ItemSettings loaded)
    {
        base.OnSettingsLoaded(loaded);
        accuracyCurve = ((MachinegunSettings)loaded).accuracyCurve;
    }

    public override bool WillHitTarget(float accuracyBonus)
    {
        // Needs the curve, so the settings must be loaded before the first shot. With FullAccuracy
        // the value is left alone, and distance has no effect here.
        if (!HasAbility(WeaponAbilityType.FullAccuracy)) accuracy.ReplaceValue(accuracyCurve!.At(ShipsMovementController.RangeProgress));
        return base.WillHitTarget(accuracyBonus);
    }

    public override AbstractWeaponState GetAttackState(List<AbstractItemNode> targets) => new States.MachinegunAttackState(targets);
}
