namespace Brinewake.Core.Missions.Conditions;

/// <summary>A condition with an argument from its table row.</summary>
public abstract class ArgumentCondition<T>(Func<string, T> read) : Condition
{
    public T Wanted { get; private set; } = default!;

    protected override void Setup(ServerEventType eventType, string arg)
    {
        base.Setup(eventType, arg);
        Wanted = read(arg);
    }
}
