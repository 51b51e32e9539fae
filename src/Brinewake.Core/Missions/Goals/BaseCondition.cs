/*
 * Turns game events into task progress. Setup stores the argument as the target and passes on the
 * event type that the subclass names in GetEventType. For an event, the public GetIncrementValue
 * picks the overload that fits its type, and CheckForDone judges the resulting progress. A
 * subclass normally overrides IsMet and, if one event is worth more than one step,
 * GetIncrementValue for its own event type.
 */
using System.Globalization;
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>What a task counts, and how much it needs. The task's other conditions filter the events.</summary>
public abstract class BaseCondition : Condition
{
    /// <summary>The argument as written in the table.</summary>
    public int RawValue { get; private set; }
    /// <summary>The target that the progress must reach.</summary>
    public int Value { get; protected set; }

    /// <summary>
    /// Looked up anew on each access and null without a loaded profile, so goals must handle null.
    /// </summary>
    protected static ServerProfileData? Player => ServerEventsManager.ProfileContainer?.profile;

    public void Setup(AbstractMission mission, int arg)
    {
        // GetEventType runs before the target is assigned, so it must not depend on Value or
        // RawValue.
        Setup(mission, GetEventType(), arg.ToString(CultureInfo.InvariantCulture));
        // Assigned last, so a Value set by an override during the call above would be overwritten.
        RawValue = Value = arg;
    }

    /// <summary>Whether things done before the task was given count too.</summary>
    public virtual bool CanStartWithSomeProgress => false;
    /// <summary>Whether an event sets the progress instead of adding to it.</summary>
    public virtual bool SetValueInsteadOfIncrement => false;
    public abstract ServerEventType GetEventType();
    /// <summary>
    /// Goals whose target lies in a filter rather than in the number override this and look at the
    /// conditions.
    /// </summary>
    public virtual bool CheckForDone(int value, IReadOnlyList<Condition> conditions) => value >= Value;
    public virtual int GetProgressForMission(IReadOnlyList<Condition> conditions) => 0;

    /// <summary>
    /// The cast selects the overload, so the event's class must match Type or the cast throws. A
    /// CurrencyEvent, for instance, ends in the sum of CurrencyAmountGoal. StateGoal replaces this
    /// whole method, which makes the overloads below irrelevant to its subclasses.
    /// </summary>
    public virtual int GetIncrementValue(ServerEvent happened, IReadOnlyList<Condition> conditions) => Type switch
    {
        ServerEventType.Battle => GetIncrementValue((BattleEvent)happened, conditions),
        ServerEventType.Skirmish => GetIncrementValue((SkirmishEvent)happened, conditions),
        ServerEventType.Currency => GetIncrementValue((CurrencyEvent)happened, conditions),
        ServerEventType.Common => GetIncrementValue((CommonEvent)happened, conditions),
        ServerEventType.Items => GetIncrementValue((ItemsEvent)happened, conditions),
        ServerEventType.Experience => GetIncrementValue((GetExperienceEvent)happened, conditions),
        ServerEventType.Rating => GetIncrementValue((RatingChangedEvent)happened, conditions),
        ServerEventType.Booster => GetIncrementValue((BoosterEvent)happened, conditions),
        ServerEventType.Amulet => GetIncrementValue((AmuletEvent)happened, conditions),
        ServerEventType.BattlePass => GetIncrementValue((BattlePassEvent)happened, conditions),
        _ => LogUnsupported() ? 1 : 0,
    };

    /// <summary>
    /// One event is one step by default: a target of 5 needs five matching events.
    /// </summary>
    protected virtual int GetIncrementValue(BattleEvent happened, IReadOnlyList<Condition> conditions) => 1;
    protected virtual int GetIncrementValue(SkirmishEvent happened, IReadOnlyList<Condition> conditions) => 1;
    protected virtual int GetIncrementValue(CurrencyEvent happened, IReadOnlyList<Condition> conditions) => 1;
    protected virtual int GetIncrementValue(CommonEvent happened, IReadOnlyList<Condition> conditions) => 1;
    protected virtual int GetIncrementValue(ItemsEvent happened, IReadOnlyList<Condition> conditions) => 1;
    protected virtual int GetIncrementValue(GetExperienceEvent happened, IReadOnlyList<Condition> conditions) => 1;
    protected virtual int GetIncrementValue(RatingChangedEvent happened, IReadOnlyList<Condition> conditions) => 1;
    protected virtual int GetIncrementValue(BoosterEvent happened, IReadOnlyList<Condition> conditions) => 1;
    protected virtual int GetIncrementValue(AmuletEvent happened, IReadOnlyList<Condition> conditions) => 1;
    protected virtual int GetIncrementValue(BattlePassEvent happened, IReadOnlyList<Condition> conditions) => 1;
}
