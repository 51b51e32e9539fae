/*
 * Replaces a melee attack with a series of blows whenever the inherited counter allows it. The
 * series state receives this object and can read the number of attacks, the pace and the damage of
 * each blow from it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class AttackSeries(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    float damageMult;

    public int AttacksCount { get; private set; }
    public float TimeSpeedUp { get; private set; }
    public DataParameter AttackSpeedMod { get; private set; } = null!;

    public override int Precedence => 4;
    public override AbstractCrewState? MeleeAttack() => TryApply() ? new States.SeriesMeleeAttackState(this) : null;
    /// <summary>
    /// Called by the base constructor after this class's field initialisers, so null! cannot
    /// overwrite the result.
    /// </summary>
    protected override void Read(AbilityValues values)
    {
        (damageMult, AttacksCount, TimeSpeedUp) =
            (values.Float("damage_mult"), values.Int("attacks_count"), MathF.Max(1, values.Float("time_speed_up")));
        // A speed-up of 2 gives "-50%"; 1, the floor set above, gives "-0%".
        AttackSpeedMod = AttackSpeed.Mod(TimeSpeedUp);
    }

    public float CalcDamageMult(int attackIndex) => RepeatedFire.DamageAt(damageMult, attackIndex);
    public override string[] GetValuesForLocalization() => [CooldownText, AbilityValues.Shown(AttacksCount), AbilityValues.WholePercent(damageMult)];
}
