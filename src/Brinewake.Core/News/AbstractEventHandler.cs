namespace Brinewake.Core.News;

/// <summary>The providers to ask when one event occurs.</summary>
public abstract class AbstractEventHandler(Action<AbstractEventHandler> onEvent)
{
    public List<IInformationProvider> Providers { get; } = [];
    public bool CanBeRemoved => Providers.Count == 0;

    public void Subscribe(IInformationProvider provider) => Providers.Add(provider);
    public void Unsubscribe(IInformationProvider provider) => Providers.Remove(provider);
    /// <summary>Called when no provider is left. The other buses end with their scene.</summary>
    public virtual void Stop() { }

    protected void HandleEvent() => onEvent(this);
    protected void HandleEventWithParams(object? argument) => onEvent(this);
}
