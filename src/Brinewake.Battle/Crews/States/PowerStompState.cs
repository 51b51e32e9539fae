/*
 * Runs the shared stun area state with the stomp ability.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class PowerStompState(APPowerStomp ability) : AbstractStunAreaState(ability);
