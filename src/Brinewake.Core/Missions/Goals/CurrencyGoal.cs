namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts how often the player earns, spends or buys in one way.</summary>
public abstract class CurrencyGoal(CurrencyEvent.ActionType action) : BaseCondition
{
    public override ServerEventType GetEventType() => ServerEventType.Currency;
    public override bool IsMet(CurrencyEvent happened) => happened.action == action;
}
