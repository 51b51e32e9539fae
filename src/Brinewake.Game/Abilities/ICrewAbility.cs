/*
 * Lets crew abilities be told apart by a CrewAbilityType.
 */
namespace Brinewake.Abilities;

public interface ICrewAbility { CrewAbilityType Type { get; } }
