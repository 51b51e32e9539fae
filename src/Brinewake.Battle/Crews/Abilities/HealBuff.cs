namespace Brinewake.Battle.Crews.Abilities;

public sealed class HealBuff(AbstractBaseAbilityTemplate template) : SelfBuff(template)
{
    public override CrewAbilityType Type => CrewAbilityType.HealBuff;
}
