/*
 * Differs from SelfBuff only in the type it reports.
 */
namespace Brinewake.Abilities.Crews;

public sealed class RepairBuff(AbstractBaseAbilityTemplate template) : SelfBuff(template)
{
    public override CrewAbilityType Type => CrewAbilityType.RepairBuff;
}
