/*
 * Gives an ability its CrewAbilityType, looked up from the object itself.
 */
namespace Brinewake.Battle.Crews;

public interface ICrewAbility { CrewAbilityType Type => AbilityKind<CrewAbilityType>.Of(this); }
