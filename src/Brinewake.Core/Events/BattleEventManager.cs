namespace Brinewake.Core.Events;

/// <summary>
/// The event bus of the battle scene. Without a battle scene, subscriptions and events are dropped, so that shared code need not check.
/// </summary>
public sealed class BattleEventManager : SingletonBehaviour<BattleEventManager>
{
    readonly EventListeners<BattleEvents> listeners = new();

    public static void Subscribe(BattleEvents targetEvent, Action<object?> handler) => Existing?.listeners.Add(targetEvent, handler);
    public static void Unsubscribe(BattleEvents targetEvent, Action<object?> handler) => Existing?.listeners.Remove(targetEvent, handler);
    public static void SendEvent(BattleEvents targetEvent, object? param = null) => Existing?.listeners.SendArgument(targetEvent, param);

    /// <summary>Removes all listeners before a battle restarts in the same scene.</summary>
    public void Clear() => listeners.Clear();
}
