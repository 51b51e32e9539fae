namespace Brinewake.Battle.Abilities;

/// <summary>Sets fires.</summary>
public interface IIgniteAbility { IgniteAbilityData Data { get; } }
