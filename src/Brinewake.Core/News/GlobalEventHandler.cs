namespace Brinewake.Core.News;

public sealed class GlobalEventHandler : AbstractEventHandler
{
    readonly GlobalEvents happening;

    public GlobalEventHandler(GlobalEvents happening, Action<AbstractEventHandler> onEvent) : base(onEvent) =>
        GlobalEventManager.Subscribe(this.happening = happening, HandleSoon);

    public override void Stop() => GlobalEventManager.Unsubscribe(happening, HandleSoon);

    /// <summary>Delayed, because closing a window may immediately open the next screen, and news must not come between.</summary>
    void HandleSoon() => World.Current.Post(HandleEvent);
}
