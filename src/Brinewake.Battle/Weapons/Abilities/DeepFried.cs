namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The flame burns through everything up to its target.</summary>
public sealed class DeepFried(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template);
