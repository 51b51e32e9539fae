/*
 * Builds a shot counter from cooldown and lets subclasses take their own values from the same
 * value1 through Read. TryApply puts the question to the counter.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>An ability that applies to every n-th shot of the gun.</summary>
public abstract class CountedWeaponAbility : WeaponBattleAbility
{
    protected readonly ShotCounter counter;

    protected CountedWeaponAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        counter = new(values.Int("cooldown"));
        counter.Reset();
        // Runs before the body of a subclass constructor, but after the subclass's field
        // initialisers.
        Read(values);
    }

    protected virtual void Read(AbilityValues values) { }
    protected override void OnInit() => counter.Reset();
    public bool TryApply() => counter.TryApply();
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.Cooldown)];
}
