/*
 * Runs the shared stun area state with the cry ability.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class StunCryState(APStunCry ability) : AbstractStunAreaState(ability);
