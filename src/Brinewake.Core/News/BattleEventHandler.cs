/*
 * Subscribes to one battle event on construction and passes each occurrence to onEvent without its
 * argument.
 */
namespace Brinewake.Core.News;

public sealed class BattleEventHandler : AbstractEventHandler
{
    public BattleEventHandler(BattleEvents happening, Action<AbstractEventHandler> onEvent) : base(onEvent) =>
        BattleEventManager.Subscribe(happening, HandleEventWithParams);
}
