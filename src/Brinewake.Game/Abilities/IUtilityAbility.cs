/*
 * Lets utility abilities be told apart by a UtilityAbilityType.
 */
namespace Brinewake.Abilities;

public interface IUtilityAbility { UtilityAbilityType Type { get; } }
