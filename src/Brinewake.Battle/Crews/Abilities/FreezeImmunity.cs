/*
 * Serves as a marker only, with no behaviour of its own.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class FreezeImmunity(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    public override string[] GetValuesForLocalization() => [];
}
