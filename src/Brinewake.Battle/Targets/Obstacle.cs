namespace Brinewake.Battle.Targets;

/// <param name="hitChance">The chance that this item catches the shot.</param>
public readonly record struct Obstacle(AbstractItemNode itemNode, float hitChance);
