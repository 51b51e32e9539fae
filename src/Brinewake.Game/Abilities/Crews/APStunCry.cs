/*
 * Reports its own type and leaves the behaviour to APStunArea.
 */
namespace Brinewake.Abilities.Crews;

public sealed class APStunCry(AbstractBaseAbilityTemplate template) : APStunArea(template)
{
    public override CrewAbilityType Type => CrewAbilityType.APStunCry;
}
