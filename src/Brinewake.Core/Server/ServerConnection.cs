namespace Brinewake.Core.Server;

/// <summary>
/// The client's only way to change the player's state. Each operation runs on its own copy, and its answer is handled a moment later, in a frame. If
/// one fails, the client restarts.
/// </summary>
public sealed partial class ServerConnection : SingletonAutoCreateBehaviour<ServerConnection>, IServerGateway
{
    const float ResponseHandleDelay = 0.3f;
    const string ConnectionScene = "ConnectionScene";

    /// <summary>Sorted, so that answers due at the same time are handled in the order of the requests.</summary>
    readonly SortedDictionary<int, RequestWrapper> requestsInProgress = [];
    int currentRequestId;

    /// <summary>Handling an answer failed, so that code waiting for it may wait for ever.</summary>
    public event Action? AnswerFailed;

    public ServerSimulator simulator { get; } = new(SaveProfile);
    public bool IsInited { get; private set; }
    public bool IsConnected => IsInited;
    /// <summary>Whether any operation, including saves, is still unanswered.</summary>
    public static bool IsBusy => DoesInstanceExist() && Instance.requestsInProgress.Count > 0;
    public string DeviceId { get; private set; } = "";
    public string clientVersion => Device.Current.ApplicationVersion;

    public void Init()
    {
        if (IsInited) return;
        IsInited = true;
        DeviceId = Utils.GetDeviceId(true);
        FindProviders();
        World.Log.Info("Device id: " + DeviceId);
        // Whatever scene the program starts with, the login comes first.
        if (World.Scenes.Open.Count > 0 && !IsLoggingIn) LoadConnectionScene();
    }

    bool IsLoggingIn => World.Scenes.Open is [{ Name: ConnectionScene }, ..];

    void LoadConnectionScene() => World.Scenes.Load(GameStart.Scenes + ConnectionScene);

    public async void EnqueueRequest<T>(T request, Action<string>? onResponse = null, Action? onError = null) where T : AbstractRequest
    {
        var copy = ServerDataConverter.Deserialize<T>(ServerDataConverter.Serialize(request))!;
        copy.requestId = ++currentRequestId;
        requestsInProgress[copy.requestId] = new RequestWrapper(copy, onResponse, onError);
        var answer = await simulator.ProcessRequest(copy);
        // The whole profile makes up most of an answer, and only developers compare it.
        if (!Device.Current.IsForDevelopers) answer.profileDebug = null;
        OnResponseRecieved(copy.requestId, ServerDataConverter.Serialize(answer));
    }

    void OnResponseRecieved(int id, string text)
    {
        // During the login there is no delay: requests follow one another, and nobody watches their effects.
        var delay = UserProfile.Instance == null || IsLoggingIn ? 0 : ResponseHandleDelay;
        if (requestsInProgress.TryGetValue(id, out var wrapper)) wrapper.SetResponse(text, delay);
        // The client has restarted since the request was sent.
        else World.Log.Info($"Request with id {id} doesn't exists. Response: {text}");
    }

    protected override void OnFrame(float seconds)
    {
        WatchConnection(World.RealSeconds);
        if (requestsInProgress.Count == 0) return;
        foreach (var (id, wrapper) in requestsInProgress.ToArray())
        {
            if (wrapper.Response == null) continue;
            if (wrapper.ResponseHandleDelay > 0) wrapper.ResponseHandleDelay -= World.RealSeconds;
            else if (requestsInProgress.Remove(id)) HandleResponse(wrapper);
        }
    }

    void HandleResponse(RequestWrapper wrapper)
    {
        var response = ServerDataConverter.Deserialize<BaseResponse>(wrapper.Response!)!;
        if (!response.NoErrors)
        {
            wrapper.ErrorResponseHandler?.Invoke();
            RestartGame($"Request {response.requestId} returned error: {response.error}", logError: true);
            return;
        }
        try
        {
            DataChange.Apply(() => Apply(wrapper, response));
            ProfileChecker.Check(ServerDataConverter.ConvertUserProfile(response.profileDebug));
        }
        catch (Exception fault)
        {
            World.Log.Error(fault.Message, fault);
            AnswerFailed?.Invoke();
        }
    }

    static void Apply(RequestWrapper wrapper, BaseResponse response)
    {
        CountDays(response);
        CheckTasksProgress(response);
        if (wrapper.Request.SaveTutorialData) UserProfile.Instance.TryUpdateAvailableFunctions(true);
        wrapper.ResponseHandler?.Invoke(wrapper.Response!);
        // The answer may have unlocked more functions.
        if (wrapper.Request.SaveTutorialData) UserProfile.Instance?.TryUpdateAvailableFunctions(true);
    }

    static void CountDays(BaseResponse response)
    {
        if (response.daysInGame is { } days) UserProfile.Instance?.daysInGame = days;
    }

    /// <summary>Returns to the login. The rules service, the request counter and the sign-in are kept.</summary>
    public void RestartGame(string message = "", bool logError = false)
    {
        if (logError) World.Log.Error(message);
        // After a failure, the rules service no longer saves anything.
        if (!simulator.IsSavingBlocked) GlobalEventManager.SendSafely(GlobalEvents.WorkEnding);
        ClearQueues();
        // The old scene still needs the player until it is gone.
        World.AfterTick(ForgetPlayer);
        LoadConnectionScene();
    }

    void ForgetPlayer()
    {
        ClearQueues();
        UserProfile.Reset();
        UserProfile.lastScreen = LobbyScreen.Home;
        GameDataLoader.Instance.Reset();
        // Already paid; the next login determines what is due.
        ServerSimulator.HardCompensation = 0;
        DeviceId = Utils.GetDeviceId(true);
        GlobalEventManager.SendEvent(GlobalEvents.ProfileDeleted);
        OnlineServer.Disconnect();
    }

    public void SilentRestartGame() => RestartGame();
    public void ClearQueues() => requestsInProgress.Clear();

    /// <summary>Uses real time, so that it also works in a paused game.</summary>
    internal void After(float seconds, Action call)
    {
        Run(Wait());

        IEnumerator<Wait> Wait()
        {
            yield return Engine.Time.Wait.RealSeconds(seconds);
            call();
        }
    }

    protected override void Destroyed() => OnlineServer.Close();
}
