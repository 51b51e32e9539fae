/*
 * Reports one skirmish action to the handlers of server events, tagged with the skirmish type.
 */
namespace Brinewake.Core.Server.Events;

public sealed class SkirmishEvent : ServerEvent
{
    public enum ActionType { AcquireStreak, AcquireSmallReward, ChangeOpponent, LeagueUnlock }

    public ActionType action;
    public override ServerEventType Type => ServerEventType.Skirmish;
}
