namespace Brinewake.Core.Events;

/// <summary>The event bus of the whole game. It remembers the last argument of each event for late subscribers.</summary>
public static class GlobalEventManager
{
    static readonly PerWorld<Bus> bus = new();

    public static void Subscribe(GlobalEvents targetEvent, Action handler) => bus.Value.Listeners.Add(targetEvent, handler);

    /// <param name="getLastEvent">Calls the new listener at once with the last argument sent, if there has been one.</param>
    public static void Subscribe(GlobalEvents targetEvent, Action<object?> handler, bool getLastEvent = false)
    {
        bus.Value.Listeners.Add(targetEvent, handler);
        if (getLastEvent && bus.Value.LastEvents.TryGetValue(targetEvent, out var argument)) handler(argument);
    }

    public static void Unsubscribe(GlobalEvents targetEvent, Action handler) => bus.Value.Listeners.Remove(targetEvent, handler);
    public static void Unsubscribe(GlobalEvents targetEvent, Action<object?> handler) => bus.Value.Listeners.Remove(targetEvent, handler);

    public static void SendEvent(GlobalEvents targetEvent) => DataChange.SendAfter(targetEvent, () => Send(targetEvent, null));

    public static void SendEvent(GlobalEvents targetEvent, object? argument) => DataChange.SendAfter(targetEvent, () =>
    {
        Send(targetEvent, argument);
        bus.Value.LastEvents[targetEvent] = argument;
    });

    /// <summary>The fault of a listener is logged and does not stop the sender.</summary>
    public static void SendSafely(GlobalEvents targetEvent)
    {
        try { SendEvent(targetEvent); }
        catch (Exception fault) { World.Current.Log.Error(fault.Message, fault); }
    }

    static void Send(GlobalEvents targetEvent, object? argument)
    {
        bus.Value.Listeners.SendPlain(targetEvent);
        bus.Value.Listeners.SendArgument(targetEvent, argument);
    }

    sealed class Bus
    {
        public readonly EventListeners<GlobalEvents> Listeners = new();
        public readonly Dictionary<GlobalEvents, object?> LastEvents = [];
    }
}
