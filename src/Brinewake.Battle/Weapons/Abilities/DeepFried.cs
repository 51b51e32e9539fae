namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The flame damages everything up to its target.</summary>
public sealed class DeepFried(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template);
