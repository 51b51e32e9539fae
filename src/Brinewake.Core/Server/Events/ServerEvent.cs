namespace Brinewake.Core.Server.Events;

/// <summary>Something a task may count.</summary>
public abstract class ServerEvent
{
    /// <summary>The document it happened in; none before the first is loaded.</summary>
    public SimulatorProfileContainer? playerData;
    public abstract ServerEventType Type { get; }
}
