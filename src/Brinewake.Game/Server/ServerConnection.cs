namespace Brinewake.Server;

/// <summary>The one way of the client to everything that changes the player's state.</summary>
public sealed partial class ServerConnection : SingletonAutoCreateBehaviour<ServerConnection>, IServerGateway
{
    public bool IsInited { get; private set; }
    public bool IsConnected => IsInited;

    LoadingCurtain? loadingCurtain;

    /// <summary>While the curtain hides the screen, a lost connection need not.</summary>
    public void SetLoadingCurtain(LoadingCurtain curtain) => loadingCurtain = curtain;

    public void Init()
    {
        if (IsInited) return;
        IsInited = true;
    }
}
