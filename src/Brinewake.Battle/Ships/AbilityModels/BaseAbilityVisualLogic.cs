namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>The body that an ability has on the ship.</summary>
public abstract class BaseAbilityVisualLogic : Component;
