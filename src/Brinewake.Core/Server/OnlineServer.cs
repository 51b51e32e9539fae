namespace Brinewake.Core.Server;

/// <summary>The entry point for the few operations that run on the game server instead of the device.</summary>
public static class OnlineServer
{
    static readonly PerWorld<ServerChannel> channel = new();

    /// <summary>The server's address: ws:// or wss://. Set before the first operation; without one, the player is kept in memory only.</summary>
    public static Uri? Address { get => channel.Value.Address; set => channel.Value.Address = value; }

    /// <summary>Whether any operation is still unanswered.</summary>
    public static bool IsWaiting => channel.Value.IsWaiting;

    /// <summary>Completes when the answer has arrived, however often the connection is lost until then.</summary>
    public static Task<string> SendRequestAsync(AbstractRequest request) => channel.Value.SendRequestAsync(request);

    public static void SetNeedAuth() => channel.Value.SetNeedAuth();
    public static void Disconnect() => channel.Value.SetNeedAuth();
    public static void Close() => channel.Value.Close();
}
