/*
 * Pairs a starting point with a direction, compared by value.
 */
namespace Brinewake.Lobby.Developers.MapZones;

public readonly record struct Ray(Vector3 Origin, Vector3 Direction);
