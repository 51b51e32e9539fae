/*
 * Freezes the target of counted shots for freeze_time. TryLoad asks the counter, and OnTarget then
 * freezes without asking again, so it relies on being called for loaded shots.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class FreezeShot(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    float freezeTime;

    public override int Precedence => 3;
    public override bool TryLoad() => TryApply();
    public override void OnTarget(AbstractEquipment target) => TryFreeze(target);
    protected override void Read(AbilityValues values) => freezeTime = values.Float("freeze_time");
    public override string[] GetValuesForLocalization() => [.. base.GetValuesForLocalization(), AbilityValues.Shown(freezeTime)];

    public void TryFreeze(AbstractEquipment item) => Freezing.Freeze(item, freezeTime);
}
