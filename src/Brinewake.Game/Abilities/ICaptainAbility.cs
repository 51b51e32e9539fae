/*
 * Lets captain abilities be told apart by a CaptainAbilityType.
 */
namespace Brinewake.Abilities;

public interface ICaptainAbility { CaptainAbilityType Type { get; } }
