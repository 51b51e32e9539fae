namespace Brinewake.Core.Server;

/// <summary>
/// The one way of the client to everything that changes the player's state. Each operation runs on a copy of its own;
/// its answer takes effect a moment later, in a frame. After a failed one the client starts anew.
/// </summary>
public sealed partial class ServerConnection : SingletonAutoCreateBehaviour<ServerConnection>, IServerGateway
{
    const float ResponseHandleDelay = 0.3f;
    const string ConnectionScene = "ConnectionScene";

    /// <summary>Answers take effect in the order in which they were asked for.</summary>
    readonly SortedDictionary<int, RequestWrapper> requestsInProgress = [];
    int currentRequestId;

    /// <summary>Something went wrong with an answer, so that whoever waits for it may wait for ever.</summary>
    public event Action? AnswerFailed;

    public ServerSimulator simulator { get; } = new(SaveProfile);
    public bool IsInited { get; private set; }
    public bool IsConnected => IsInited;
    /// <summary>Operations wait for their answers; saves among them.</summary>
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
        // Whatever scene the program was started with, the login comes first.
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
        // The whole player is nearly all of an answer, and only developers compare him.
        if (!Device.Current.IsForDevelopers) answer.profileDebug = null;
        OnResponseRecieved(copy.requestId, ServerDataConverter.Serialize(answer));
    }

    void OnResponseRecieved(int id, string text)
    {
        // The login asks one thing after the other, and nobody watches what each does.
        var delay = UserProfile.Instance == null || IsLoggingIn ? 0 : ResponseHandleDelay;
        if (requestsInProgress.TryGetValue(id, out var wrapper)) wrapper.SetResponse(text, delay);
        // The client has started anew since it was sent.
        else World.Log.Warn($"Request with id {id} doesn't exists. Response: {text}");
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
        CheckTasksProgress(response);
        if (wrapper.Request.SaveTutorialData) UserProfile.Instance.TryUpdateAvailableFunctions(true);
        try
        {
            wrapper.ResponseHandler?.Invoke(wrapper.Response!);
            // What the answer has changed may open more.
            if (wrapper.Request.SaveTutorialData) UserProfile.Instance?.TryUpdateAvailableFunctions(true);
            ProfileChecker.Check(ServerDataConverter.ConvertUserProfile(response.profileDebug));
        }
        catch (Exception fault)
        {
            World.Log.Error(fault.Message, fault);
            AnswerFailed?.Invoke();
        }
    }

    /// <summary>Back to the login. The rules service, the count of requests and the sign-in stay.</summary>
    public void RestartGame(string message = "", bool logError = false)
    {
        if (logError) World.Log.Error(message);
        ClearQueues();
        // Who is still in the old scene needs the player until it is gone.
        World.AfterTick(ForgetPlayer);
        LoadConnectionScene();
    }

    void ForgetPlayer()
    {
        ClearQueues();
        UserProfile.Reset();
        UserProfile.lastScreen = LobbyScreen.Home;
        GameDataLoader.Instance.Reset();
        // What was owed has been paid; the next login finds out anew what is due.
        ServerSimulator.HardCompensation = 0;
        DeviceId = Utils.GetDeviceId(true);
        GlobalEventManager.SendEvent(GlobalEvents.ProfileDeleted);
        OnlineServer.Disconnect();
    }

    public void SilentRestartGame() => RestartGame();
    public void ClearQueues() => requestsInProgress.Clear();

    /// <summary>Real time: a paused game still wants its server.</summary>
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
