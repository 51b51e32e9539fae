namespace Brinewake.Core.Loading;

/// <summary>The connection to the rules service and the game server. Tests and stand-alone battles have none.</summary>
public interface IServerGateway
{
    void Init();
}
