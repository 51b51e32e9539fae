/*
 * Turns a loaded shot into a piercing one when the inherited counter allows it, with damage and
 * target rules taken from FlyingPierce.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class BomberPierce(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template), IPierceShotAbility
{
    FlyingPierce pierce = null!;

    public override int Precedence => 3;
    public override bool TryLoad() => TryApply();
    protected override void Read(AbilityValues values) => pierce = new(values);
    /// <summary>
    /// The boarding check comes first, so a shot refused during boarding does not advance the
    /// counter.
    /// </summary>
    public override bool TryApply() => (pierce.CanBeUsedInBoarding || !BattleLogic.boardingStarted) && base.TryApply();
    public void AddPierceableObstacles(string[] itemsId) { }
    public void AddDamageMults(IReadOnlyDictionary<string, DataParameter> damageMults) { }
    /// <summary>
    /// Nothing stops this projectile, so the obstacle lists above need not be kept.
    /// </summary>
    public bool CanBePierced(AbstractEquipment item) => true;
    public PierceSettings GetPierceSettings() => pierce.SettingsFor(Node, BattleLogic, false);

    public override string[] GetValuesForLocalization() =>
        [CooldownText, AbilityValues.WholePercent(pierce.DamageReduction.Get()), AbilityValues.WholePercent(pierce.MaxReduction.Get())];
}
