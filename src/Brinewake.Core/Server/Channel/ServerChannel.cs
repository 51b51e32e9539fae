using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server.Channel;

/// <summary>
/// The connection to the game server. After each loss, unanswered requests are sent again in the order of their ids, so that an older profile never
/// overwrites a newer one. It retries for ever.
/// </summary>
sealed class ServerChannel
{
    const float SecondsUntilReconnect = 1;

    readonly SortedDictionary<int, ResponseWaitTask> requestsInProgress = [];
    ServerSocket? socket;
    bool isConnected, isUserAuth, authSent, isReconnect;

    public Uri? Address { get; set; }
    public bool IsWaiting => requestsInProgress.Count > 0;

    public Task<string> SendRequestAsync(AbstractRequest request)
    {
        var waiting = new ResponseWaitTask(request);
        if (!requestsInProgress.TryAdd(request.requestId, waiting))
            return Task.FromException<string>(new InvalidOperationException("Проблемы с отправкой запроса на сервер."));
        if (socket == null) Connect();
        else SendWaiting();
        return waiting.Response;
    }

    void Connect()
    {
        if (Address == null) throw new InvalidOperationException("The game knows no server");
        socket?.Dispose();
        socket = new ServerSocket(World.Current, Address);
        socket.Connected += OnConnect;
        socket.Closed += OnDisconnect;
        socket.Received += OnResponseRecieved;
    }

    void OnConnect()
    {
        isConnected = true;
        if (!IsWaiting) ServerConnection.Instance.UnblockScreenForSemiOnline();
        SendWaiting();
    }

    void OnDisconnect(string why)
    {
        // Only once for each loss: the attempts that follow, one a second, would repeat it.
        if (isConnected || !isReconnect) World.Current.Log.Warn("The server does not answer: " + why);
        if (isConnected) ServerConnection.Instance.BlockScreenForSemiOnline();
        isConnected = isUserAuth = authSent = false;
        isReconnect = true;
        requestsInProgress.Remove(0);
        foreach (var waiting in requestsInProgress.Values) waiting.IsSent = false;
        ServerConnection.Instance.After(SecondsUntilReconnect, Connect);
    }

    void SendWaiting()
    {
        if (!isConnected) return;
        if (!isUserAuth && !authSent && requestsInProgress.Values.Any(waiting => waiting.Request.IsAuthenticationRequired)) Authorise();
        foreach (var waiting in requestsInProgress.Values)
        {
            if (waiting.IsSent || waiting.Request.IsAuthenticationRequired && !isUserAuth) continue;
            waiting.IsSent = true;
            socket!.Send(ServerDataConverter.Serialize(waiting.Request));
        }
    }

    async void Authorise()
    {
        authSent = true;
        var answer = JObject.Parse(await AskToAuthorise());
        if ((int?)answer["@status"] != 0)
        {
            authSent = false;
            Refuse("Ошибка авторизации. " + answer["@error"]);
            return;
        }
        OnProfileSelected(answer);
        isUserAuth = true;
        SendWaiting();
    }

    async Task<string> AskToAuthorise()
    {
        await ServerConnection.Instance.AwaitSocialNetwork();
        return await SendRequestAsync(ServerConnection.Instance.NewAuthorization(isReconnect));
    }

    /// <summary>Fails all operations that need the login, so that the client restarts.</summary>
    void Refuse(string why)
    {
        foreach (var (id, waiting) in requestsInProgress.ToArray())
            if (waiting.Request.IsAuthenticationRequired && requestsInProgress.Remove(id)) waiting.Fail(new InvalidOperationException(why));
    }

    /// <summary>The old profile's value is paid out if a new one has to be created.</summary>
    static void OnProfileSelected(JObject answer)
    {
        var profile = answer["@profile_data"];
        if (GameParameters.IsCompensationEnabled && (bool?)profile?["tutorial_completed"] == true)
            ServerSimulator.HardCompensation = (int)profile["hard_cash"]! + 10 * (int)profile["level"]! + (int)profile["soft_cash"]! / 1000;
        ServerSimulator.SetRealServerProfileId((int)answer["user_id"]!);
    }

    void OnResponseRecieved(string text)
    {
        var id = ServerDataConverter.Deserialize<BaseResponse>(text)!.requestId;
        if (requestsInProgress.Remove(id, out var waiting)) waiting.SetResponse(text);
        else World.Current.Log.Warn("Не запроса для которого предназначался ответ.");
        // The connection only counts as restored once nothing waits for an answer any more, since a server may accept connections but no saves.
        if (!IsWaiting) ServerConnection.Instance.UnblockScreenForSemiOnline();
    }

    /// <summary>The next operation that needs it logs in again. A login already running serves all that wait.</summary>
    public void SetNeedAuth()
    {
        if (isUserAuth) isUserAuth = authSent = false;
    }

    public void Close() => socket?.Dispose();
}
