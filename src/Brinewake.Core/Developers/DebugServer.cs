namespace Brinewake.Core.Developers;

/// <summary>Talks to any game server, independently of the game's own connection. Each request gets its own answer.</summary>
public sealed class DebugServer : IDisposable
{
    static readonly TimeSpan untilReconnect = TimeSpan.FromSeconds(1);

    readonly Dictionary<int, Action<string>?> responseHandlers = [];
    readonly World world = World.Current;
    ServerSocket? socket;
    string currentUrl = "";
    int globalRequestId;
    bool authenticated;

    /// <summary>Raised with every text sent and received, for logging.</summary>
    public event Action<string>? Sent, Received;

    public void Connect(string serverUrl)
    {
        if (socket != null && serverUrl == currentUrl) return;
        socket?.Dispose();
        (socket, currentUrl, authenticated) = (null, serverUrl, false);
        Open();
    }

    void Open()
    {
        var opened = new ServerSocket(world, new Uri(currentUrl));
        opened.Received += OnResponseRecieved;
        opened.Closed += _ => { if (socket == opened) OnDisconnected(); };
        socket = opened;
    }

    public void Send(AbstractRequest request, Action<string>? onResponse, bool needAuth)
    {
        if (needAuth && !authenticated) Authenticate();
        request.requestId = globalRequestId++;
        responseHandlers[request.requestId] = onResponse;
        var text = ServerDataConverter.Serialize(request);
        Sent?.Invoke(text);
        socket?.Send(text);
    }

    public void Authenticate() =>
        Send(new AuthorizationRequest(Utils.GetDeviceId(true), 0, "", Device.Current.ApplicationVersion, false), null, needAuth: false);

    /// <summary>Anything sent from now on is lost until the next connect.</summary>
    public void ForceDisconnect()
    {
        socket?.Dispose();
        socket = null;
    }

    void OnResponseRecieved(string rawResponse)
    {
        Received?.Invoke(rawResponse);
        if (responseHandlers.Remove(ServerDataConverter.Deserialize<BaseResponse>(rawResponse)!.requestId, out var handler))
            handler?.Invoke(rawResponse);
    }

    /// <summary>Waits before reconnecting, so that an unreachable server is not asked all the time.</summary>
    async void OnDisconnected()
    {
        authenticated = false;
        var lost = socket;
        await Task.Delay(untilReconnect);
        if (socket == lost && lost != null) Open();
    }

    public void Dispose() => ForceDisconnect();
}
