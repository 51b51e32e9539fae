namespace Brinewake.Battle.Targets;

/// <param name="hitChance">The chance that the shot hits this item.</param>
public readonly record struct Obstacle(AbstractItemNode itemNode, float hitChance);
