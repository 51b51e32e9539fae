/*
 * Takes its behaviour from CountedCrewAbility and adds nothing to it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class InstantShot(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template);
