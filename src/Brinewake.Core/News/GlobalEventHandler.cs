namespace Brinewake.Core.News;

public sealed class GlobalEventHandler : AbstractEventHandler
{
    public GlobalEventHandler(GlobalEvents happening, Action<AbstractEventHandler> onEvent) : base(onEvent) =>
        GlobalEventManager.Subscribe(happening, HandleSoon);

    /// <summary>Whoever closes a window may open the next screen in the same breath. News must not come between.</summary>
    void HandleSoon() => World.Current.Post(HandleEvent);
}
