namespace Brinewake.Core.Events;

/// <summary>
/// A change of several parts of the player's data. Events marked with <see cref="AfterChangeAttribute"/> are sent when it is complete. They are followed
/// by <see cref="GlobalEvents.DataChanged"/>.
/// </summary>
public static class DataChange
{
    static readonly PerWorld<State> state = new();

    /// <summary>Events are also sent if the change fails halfway.</summary>
    public static void Apply(Action change)
    {
        var current = state.Value;
        if (current.IsIncomplete)
        {
            change();
            return;
        }
        current.IsIncomplete = true;
        try { change(); }
        finally
        {
            current.IsIncomplete = false;
            Send(() => SendAll(current.Waiting));
        }
    }

    static void SendAll(Queue<Action> waiting)
    {
        while (waiting.TryDequeue(out var send))
            try { send(); }
            catch (Exception fault) { World.Current.Log.Error(fault.Message, fault); }
    }

    internal static void SendAfter(Enum happening, Action send)
    {
        if (Utils.GetAttributeOfType<AfterChangeAttribute>(happening) == null) send();
        else if (state.Value.IsIncomplete) state.Value.Waiting.Enqueue(send);
        else Send(send);
    }

    /// <summary>Listeners may send further events. The last one, DataChanged, is only sent once for all of them.</summary>
    static void Send(Action send)
    {
        var current = state.Value;
        current.Depth++;
        try { send(); }
        finally
        {
            if (current.Depth == 1) GlobalEventManager.SendSafely(GlobalEvents.DataChanged);
            current.Depth--;
        }
    }

    sealed class State
    {
        public readonly Queue<Action> Waiting = [];
        public bool IsIncomplete;
        public int Depth;
    }
}
