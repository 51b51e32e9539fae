/*
 * Pairs a destroyed item with the source of its destruction for the ApplyPhysicsForce event.
 */
namespace Brinewake.Battle.Attacks;

public readonly record struct ForceParameters(AttackSource source, AbstractEquipment item);
