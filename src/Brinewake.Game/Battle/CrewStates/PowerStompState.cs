/*
 * Runs AbstractStunAreaState for an APPowerStomp and adds nothing to it.
 */
namespace Brinewake.Battle.CrewStates;

public sealed class PowerStompState(APPowerStomp ability) : AbstractStunAreaState(ability);
