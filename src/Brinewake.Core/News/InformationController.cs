namespace Brinewake.Core.News;

/// <summary>The queue of news: at each event, one of the providers may show something. Their order is set by the game parameter info_order.</summary>
public sealed class InformationController
{
    readonly Dictionary<GlobalEvents, AbstractEventHandler> globalHandlers = [];
    readonly Dictionary<LobbyEvents, AbstractEventHandler> lobbyHandlers = [];
    readonly Dictionary<BattleEvents, AbstractEventHandler> battleHandlers = [];
    bool blocked;

    public void RegisterProvider(IInformationProvider provider)
    {
        Register(provider, provider.GlobalEvents, globalHandlers, happening => new GlobalEventHandler(happening, OnEvent));
        if (LobbyEventManager.DoesInstanceExist())
            Register(provider, provider.LobbyEvents, lobbyHandlers, happening => new LobbyEventHandler(happening, OnEvent));
        if (BattleEventManager.DoesInstanceExist())
            Register(provider, provider.BattleEvents, battleHandlers, happening => new BattleEventHandler(happening, OnEvent));
    }

    static void Register<T>(IInformationProvider provider, IReadOnlyList<T>? events, Dictionary<T, AbstractEventHandler> handlers,
        Func<T, AbstractEventHandler> make) where T : notnull
    {
        foreach (var happening in events ?? [])
        {
            if (!handlers.TryGetValue(happening, out var handler)) handlers.Add(happening, handler = make(happening));
            handler.Subscribe(provider);
        }
    }

    public void UnregisterProvider(IInformationProvider provider)
    {
        Unregister(provider, provider.GlobalEvents, globalHandlers);
        Unregister(provider, provider.LobbyEvents, lobbyHandlers);
        Unregister(provider, provider.BattleEvents, battleHandlers);
    }

    static void Unregister<T>(IInformationProvider provider, IReadOnlyList<T>? events, Dictionary<T, AbstractEventHandler> handlers) where T : notnull
    {
        foreach (var happening in events ?? [])
        {
            if (!handlers.TryGetValue(happening, out var handler)) continue;
            handler.Unsubscribe(provider);
            if (!handler.CanBeRemoved) continue;
            handler.Stop();
            handlers.Remove(happening);
        }
    }

    void OnEvent(AbstractEventHandler handler)
    {
        // Order is stable, unlike List.Sort, so providers of the same rank keep their order.
        var ranked = handler.Providers.Order(Comparer<IInformationProvider>.Create(Sort)).ToArray();
        foreach (var provider in ranked) if (blocked || TryToShow(provider)) return;
    }

    /// <summary>By info_order; types not listed there come last.</summary>
    static int Sort(IInformationProvider left, IInformationProvider right) => Rank(left).CompareTo(Rank(right));

    static uint Rank(IInformationProvider provider) => (uint)Array.IndexOf(GameParameters.infoOrder, provider.InfoType);

    /// <summary>Asks one provider without waiting for an event.</summary>
    public void ForceProviderCheck(IInformationProvider provider)
    {
        if (!blocked) TryToShow(provider);
    }

    /// <summary>A provider that fails is skipped, so that the others still get their turn.</summary>
    bool TryToShow(IInformationProvider provider)
    {
        try
        {
            if (!provider.HasInfoToShow()) return false;
            blocked = provider.BlockController;
            provider.ShowInfo();
            return true;
        }
        catch (Exception fault)
        {
            World.Current.Log.Error($"{provider.GetType().Name} cannot show its news: {fault}");
            Unblock();
            return false;
        }
    }

    /// <summary>Called when the news that blocked the others is over.</summary>
    public void Unblock() => blocked = false;
}
