namespace Brinewake.Core.Loading;

/// <summary>The way to the rules service and the game server. A test or a lone battle has none.</summary>
public interface IServerGateway
{
    void Init();
}
