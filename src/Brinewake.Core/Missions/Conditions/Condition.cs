/*
 * Setup ties a condition to its mission, event type and argument. IsMet(ServerEvent) then uses the
 * stored type to pick the overload for the concrete event, and each overload answers false until a
 * subclass overrides it.
 */
namespace Brinewake.Core.Missions.Conditions;

/// <summary>Decides whether an event counts for a task. Subclasses override IsMet for the event types they know; all others do not count.</summary>
public abstract class Condition
{
    /// <summary>The event type that the task listens to.</summary>
    public ServerEventType Type { get; private set; }
    public AbstractMission? Mission { get; private set; }

    /// <summary>
    /// Mission is set before the argument is read, so an overriding Setup can already use it.
    /// </summary>
    public void Setup(AbstractMission mission, ServerEventType eventType, string arg)
    {
        Mission = mission;
        Setup(eventType, arg);
    }

    /// <summary>Reads the condition's argument.</summary>
    protected virtual void Setup(ServerEventType eventType, string arg) => Type = eventType;

    /// <summary>
    /// The choice depends on Type, not on the event's class, so an event of another class makes the
    /// cast throw. Subclasses that override this overload bypass the choice and see events of every
    /// type.
    /// </summary>
    public virtual bool IsMet(ServerEvent happened) => Type switch
    {
        ServerEventType.Battle => IsMet((BattleEvent)happened),
        ServerEventType.Skirmish => IsMet((SkirmishEvent)happened),
        ServerEventType.Currency => IsMet((CurrencyEvent)happened),
        ServerEventType.Common => IsMet((CommonEvent)happened),
        ServerEventType.Items => IsMet((ItemsEvent)happened),
        ServerEventType.Experience => IsMet((GetExperienceEvent)happened),
        ServerEventType.Rating => IsMet((RatingChangedEvent)happened),
        ServerEventType.Booster => IsMet((BoosterEvent)happened),
        ServerEventType.Amulet => IsMet((AmuletEvent)happened),
        ServerEventType.BattlePass => IsMet((BattlePassEvent)happened),
        _ => LogUnsupported(),
    };

    /// <summary>
    /// Logs the unsupported type and returns false, so the event does not count and nothing is
    /// thrown.
    /// </summary>
    protected bool LogUnsupported()
    {
        World.Current.Log.Error($"Неподдерживаемый тип события: {Type}");
        return false;
    }

    public virtual bool IsMet(BattleEvent happened) => false;
    public virtual bool IsMet(SkirmishEvent happened) => false;
    public virtual bool IsMet(CurrencyEvent happened) => false;
    public virtual bool IsMet(CommonEvent happened) => false;
    public virtual bool IsMet(ItemsEvent happened) => false;
    public virtual bool IsMet(GetExperienceEvent happened) => false;
    public virtual bool IsMet(RatingChangedEvent happened) => false;
    public virtual bool IsMet(BoosterEvent happened) => false;
    public virtual bool IsMet(AmuletEvent happened) => false;
    public virtual bool IsMet(BattlePassEvent happened) => false;
}
