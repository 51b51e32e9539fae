/*
 * Heals an item handed to ApplyTo by a share of its own total health, sent as negative damage.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class DeathAllyHeal(AbstractBaseAbilityTemplate template) : AbstractDeathAllyAbility(template)
{
    DataParameter heal = null!;

    protected override void ReadParameters(AbilityValues values) => heal = values.Parameter("heal");
    protected override void ApplyTo(AbstractEquipment item) => item.ApplyDamage(new DamageInfo(-heal.ShareOf(item.TotalHp), DamageType.Heal, crew));
    public override string[] GetValuesForLocalization() => [heal.GetString()];
}
