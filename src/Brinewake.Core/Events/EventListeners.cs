namespace Brinewake.Core.Events;

/// <summary>Who listens to what on one bus. A send calls the listeners that were there when it began, in the order they came.</summary>
public sealed class EventListeners<TEvent> where TEvent : struct, Enum
{
    readonly Dictionary<TEvent, Action?> plain = [];
    readonly Dictionary<TEvent, Action<object?>?> withArgument = [];

    public void Add(TEvent happening, Action listener) => plain[happening] = plain.GetValueOrDefault(happening) + listener;
    public void Add(TEvent happening, Action<object?> listener) => withArgument[happening] = withArgument.GetValueOrDefault(happening) + listener;
    public void Remove(TEvent happening, Action listener) => plain[happening] = plain.GetValueOrDefault(happening) - listener;
    public void Remove(TEvent happening, Action<object?> listener) => withArgument[happening] = withArgument.GetValueOrDefault(happening) - listener;

    public void SendPlain(TEvent happening) => plain.GetValueOrDefault(happening)?.Invoke();
    public void SendArgument(TEvent happening, object? argument) => withArgument.GetValueOrDefault(happening)?.Invoke(argument);

    public void Clear()
    {
        plain.Clear();
        withArgument.Clear();
    }
}
