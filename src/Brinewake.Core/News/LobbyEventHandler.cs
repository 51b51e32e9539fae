/*
 * Ties a lobby event to a callback: constructing the handler subscribes the inherited HandleEvent.
 */
namespace Brinewake.Core.News;

public sealed class LobbyEventHandler : AbstractEventHandler
{
    public LobbyEventHandler(LobbyEvents happening, Action<AbstractEventHandler> onEvent) : base(onEvent) =>
        LobbyEventManager.Subscribe(happening, HandleEvent);
}
