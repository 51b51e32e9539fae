/*
 * Base for analytics services that only need to learn of the start: Init asks the report service
 * to start and ignores its answer, and development events and errors are dropped. Subclasses may
 * override Init and SendEvent.
 */
namespace Brinewake.Core.Services.Analytics;

/// <summary>A service that is told when the game starts, and little more.</summary>
public abstract class StartOnlyProvider(IReportService service, string name) : IAnalyticsProvider
{
    protected IReportService Service => service;
    protected string Name => name;

    public bool IsInitialized { get; protected set; }
    public bool ErrorWithStackTrace => false;

    public virtual void Init()
    {
        if (IsInitialized) return;
        // True once the start is requested, whatever the answer, so a second Init does nothing.
        IsInitialized = true;
        service.Start(name, _ => { });
        World.Current.Log.Info($"{GetType().Name} is initialized");
    }

    public virtual void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters) { }
    public void SendDevEvent(string eventName, IReadOnlyDictionary<string, object>? parameters) { }
    public void SendError(string message, string stackTrace) { }
}
