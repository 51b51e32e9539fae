/*
 * Runs AbstractStunAreaState for an APStunCry and adds nothing to it.
 */
namespace Brinewake.Battle.CrewStates;

public sealed class StunCryState(APStunCry ability) : AbstractStunAreaState(ability);
