/*
 * Differs from SelfBuff only in the type it reports.
 */
namespace Brinewake.Abilities.Crews;

public sealed class HealBuff(AbstractBaseAbilityTemplate template) : SelfBuff(template)
{
    public override CrewAbilityType Type => CrewAbilityType.HealBuff;
}
