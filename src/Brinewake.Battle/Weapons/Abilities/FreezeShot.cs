namespace Brinewake.Battle.Weapons.Abilities;

public sealed class FreezeShot(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    float freezeTime;

    protected override void Read(AbilityValues values) => freezeTime = values.Float("freeze_time");
    public override string[] GetValuesForLocalization() => [.. base.GetValuesForLocalization(), AbilityValues.Shown(freezeTime)];

    public void TryFreeze(AbstractEquipment item) => Freezing.Freeze(item, freezeTime);
}
