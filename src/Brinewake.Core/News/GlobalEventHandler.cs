namespace Brinewake.Core.News;

public sealed class GlobalEventHandler : AbstractEventHandler
{
    public GlobalEventHandler(GlobalEvents happening, Action<AbstractEventHandler> onEvent) : base(onEvent) => GlobalEventManager.Subscribe(happening, HandleEvent);
}
