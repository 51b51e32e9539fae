namespace Brinewake.Core.Server;

/// <summary>The few operations that do not run on the device go to the game server.</summary>
public static class OnlineServer
{
    static readonly PerWorld<ServerChannel> channel = new();

    /// <summary>
    /// Where the server listens: ws:// or wss://. Set before the first operation; a game without one keeps its player in memory only.
    /// </summary>
    public static Uri? Address { get => channel.Value.Address; set => channel.Value.Address = value; }

    /// <summary>Something has yet to be answered.</summary>
    public static bool IsWaiting => channel.Value.IsWaiting;

    /// <summary>Ends when the answer has come, however often the connection breaks until then.</summary>
    public static Task<string> SendRequestAsync(AbstractRequest request) => channel.Value.SendRequestAsync(request);

    public static void SetNeedAuth() => channel.Value.SetNeedAuth();
    public static void Disconnect() => channel.Value.SetNeedAuth();
    public static void Close() => channel.Value.Close();
}
