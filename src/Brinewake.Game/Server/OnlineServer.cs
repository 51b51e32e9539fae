namespace Brinewake.Server;

/// <summary>The channel to the game server.</summary>
public static class OnlineServer
{
    public static Task<string> SendRequestAsync(AbstractRequest request) => Task.FromException<string>(new IOException("No game server is connected"));
}
