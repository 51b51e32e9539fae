namespace Brinewake.Core.Builds.Generator;

/// <param name="shipTemplate">None: any ship of the level.</param>
/// <param name="powerLimit">For the ship and all that stands on it.</param>
public readonly record struct GenerationSettings(ShipTemplate? shipTemplate, int levelLimit, int powerLimit);
