using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Server.Channel;

/// <summary>
/// The connection to the game server. Whatever waits for an answer is sent again after each loss, in the order of its ids,
/// so that an older profile never overwrites a newer one. Nothing gives up.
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

    void OnDisconnect()
    {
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

    /// <summary>The operations that needed the login fail, and with them the client starts anew.</summary>
    void Refuse(string why)
    {
        foreach (var (id, waiting) in requestsInProgress.ToArray())
            if (waiting.Request.IsAuthenticationRequired && requestsInProgress.Remove(id)) waiting.Fail(new InvalidOperationException(why));
    }

    /// <summary>What a profile was worth is paid if it has to be made anew.</summary>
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
        // A server that takes connections but no saves is no server.
        if (!IsWaiting) ServerConnection.Instance.UnblockScreenForSemiOnline();
    }

    /// <summary>The next operation that needs it logs in again. A login under way serves all who wait.</summary>
    public void SetNeedAuth()
    {
        if (isUserAuth) isUserAuth = authSent = false;
    }

    public void Close() => socket?.Dispose();
}
