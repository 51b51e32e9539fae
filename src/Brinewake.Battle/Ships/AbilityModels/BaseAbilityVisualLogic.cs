namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Base of the models that show a ship's abilities.</summary>
public abstract class BaseAbilityVisualLogic : Component;
