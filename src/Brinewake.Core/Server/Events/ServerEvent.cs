namespace Brinewake.Core.Server.Events;

/// <summary>An event that tasks may count.</summary>
public abstract class ServerEvent
{
    /// <summary>The document in which it happened; null before one is loaded.</summary>
    public SimulatorProfileContainer? playerData;
    public abstract ServerEventType Type { get; }
}
