/*
 * Reports its type; everything else comes from CountedCrewAbility.
 */
namespace Brinewake.Abilities.Crews;

public sealed class InstantShot(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    public override CrewAbilityType Type => CrewAbilityType.InstantShot;
}
