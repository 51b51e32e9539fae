using System.Runtime.CompilerServices;

namespace Brinewake.Core.Events;

/// <summary>The listeners of one event bus. Sending calls those subscribed at that moment, in order of subscription.</summary>
public sealed class EventListeners<TEvent> where TEvent : struct, Enum
{
    readonly Dictionary<TEvent, Action?> plain = [];
    readonly Dictionary<TEvent, Action<object?>?> withArgument = [];
    /// <summary>Indexed by the event's number: battles send too many events to look each one up.</summary>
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

    /// <summary>Checks the argument against the type declared beside the event, on which listeners rely.</summary>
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
