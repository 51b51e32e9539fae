namespace Brinewake.Core.Events;

/// <summary>
/// The event bus of the lobby scene. Without a lobby scene, subscriptions and events are dropped, so that shared code need not check.
/// </summary>
public sealed class LobbyEventManager : SingletonBehaviour<LobbyEventManager>
{
    readonly EventListeners<LobbyEvents> listeners = new();

    public static void Subscribe(LobbyEvents targetEvent, Action listener) => Existing?.listeners.Add(targetEvent, listener);
    public static void Subscribe(LobbyEvents targetEvent, Action<object?> argumentListener) => Existing?.listeners.Add(targetEvent, argumentListener);
    public static void Unsubscribe(LobbyEvents targetEvent, Action listener) => Existing?.listeners.Remove(targetEvent, listener);
    public static void Unsubscribe(LobbyEvents targetEvent, Action<object?> argumentListener) =>
        Existing?.listeners.Remove(targetEvent, argumentListener);

    public static void SendEvent(LobbyEvents targetEvent) =>
        DataChange.SendAfter(targetEvent, () => Existing?.listeners.SendPlain(targetEvent));

    public static void SendEvent(LobbyEvents targetEvent, object? argument) => DataChange.SendAfter(targetEvent, () =>
    {
        if (Existing is not { } bus) return;
        bus.listeners.SendPlain(targetEvent);
        bus.listeners.SendArgument(targetEvent, argument);
    });
}
