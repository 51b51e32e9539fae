namespace Brinewake.Core.Events;

/// <summary>Subscribes components to events until they are destroyed or, if subscribed in OnEnabled, until they are disabled.</summary>
public static class Listening
{
    extension(Component listener)
    {
        public void Listen(GlobalEvents happening, Action handler)
        {
            listener.UndoLater(() => GlobalEventManager.Unsubscribe(happening, handler));
            GlobalEventManager.Subscribe(happening, handler);
        }

        /// <param name="getLastEvent">Calls the handler at once with the last argument sent, if there has been one.</param>
        public void Listen(GlobalEvents happening, Action<object?> handler, bool getLastEvent = false)
        {
            listener.UndoLater(() => GlobalEventManager.Unsubscribe(happening, handler));
            GlobalEventManager.Subscribe(happening, handler, getLastEvent);
        }

        /// <summary>Shows data now and whenever it may have changed. To be called in OnEnabled, so that hidden elements do nothing.</summary>
        public void KeepShowing(Action show)
        {
            listener.Listen(GlobalEvents.DataChanged, show);
            show();
        }

        public void Listen(LobbyEvents happening, Action handler)
        {
            listener.UndoLater(() => LobbyEventManager.Unsubscribe(happening, handler));
            LobbyEventManager.Subscribe(happening, handler);
        }

        public void Listen(LobbyEvents happening, Action<object?> handler)
        {
            listener.UndoLater(() => LobbyEventManager.Unsubscribe(happening, handler));
            LobbyEventManager.Subscribe(happening, handler);
        }

        public void Listen(BattleEvents happening, Action<object?> handler)
        {
            listener.UndoLater(() => BattleEventManager.Unsubscribe(happening, handler));
            BattleEventManager.Subscribe(happening, handler);
        }

        /// <summary>For components that belong to the scene: every battle, even the first, begins by removing all listeners.</summary>
        public void ListenInEachBattle(BattleEvents happening, Action<object?> handler) =>
            listener.Listen(GlobalEvents.BattleStarted, () => listener.Listen(happening, handler));
    }
}
