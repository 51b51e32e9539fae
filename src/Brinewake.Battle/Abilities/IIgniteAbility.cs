namespace Brinewake.Battle.Abilities;

/// <summary>An ability that starts fires.</summary>
public interface IIgniteAbility { IgniteAbilityData Data { get; } }
