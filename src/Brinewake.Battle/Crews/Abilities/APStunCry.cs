/*
 * Makes the area stun of APStunArea usable without any addition.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class APStunCry(AbstractBaseAbilityTemplate template) : APStunArea(template);
