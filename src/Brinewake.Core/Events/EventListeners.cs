using System.Runtime.CompilerServices;

namespace Brinewake.Core.Events;

/// <summary>Who listens to what on one bus. A send calls the listeners that were there when it began, in the order they came.</summary>
public sealed class EventListeners<TEvent> where TEvent : struct, Enum
{
    readonly Dictionary<TEvent, Action?> plain = [];
    readonly Dictionary<TEvent, Action<object?>?> withArgument = [];
    /// <summary>By the number of the event: battles send too many to look each up.</summary>
    readonly bool[] sent = new bool[byte.MaxValue];

    public void Add(TEvent happening, Action listener) => plain[happening] = plain.GetValueOrDefault(happening) + listener;
    public void Add(TEvent happening, Action<object?> listener) => withArgument[happening] = withArgument.GetValueOrDefault(happening) + listener;
    public void Remove(TEvent happening, Action listener) => plain[happening] = plain.GetValueOrDefault(happening) - listener;
    public void Remove(TEvent happening, Action<object?> listener) => withArgument[happening] = withArgument.GetValueOrDefault(happening) - listener;

    public void SendPlain(TEvent happening) => plain.GetValueOrDefault(happening)?.Invoke();

    public void SendArgument(TEvent happening, object? argument)
    {
        if (argument != null && !sent[Unsafe.BitCast<TEvent, int>(happening)]) Check(happening, argument);
        withArgument.GetValueOrDefault(happening)?.Invoke(argument);
    }

    /// <summary>Listeners rely on what stands beside the event.</summary>
    void Check(TEvent happening, object argument)
    {
        sent[Unsafe.BitCast<TEvent, int>(happening)] = true;
        if (Utils.GetAttributeOfType<CarriesAttribute>(happening)?.Fits(argument) != true)
            World.Current.Log.Error($"{typeof(TEvent).Name}.{happening} does not say that it carries {argument.GetType()}");
    }

    public void Clear()
    {
        plain.Clear();
        withArgument.Clear();
    }
}
