namespace Brinewake.Core.Builds.Generator;

/// <param name="shipTemplate">Null for any ship of the level.</param>
/// <param name="powerLimit">For the ship and everything on it.</param>
public readonly record struct GenerationSettings(ShipTemplate? shipTemplate, int levelLimit, int powerLimit);
