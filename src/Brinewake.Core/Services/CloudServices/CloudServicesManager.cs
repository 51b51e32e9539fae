namespace Brinewake.Core.Services.CloudServices;

/// <summary>Signs the player in to the online services without a prompt, and sends them his name and ratings.</summary>
public sealed class CloudServicesManager : IDisposable
{
    const string GlobalSkirmishRating = "Global_Skirmish_Rating", BucketedSkirmishRating = "Bucketed_Skirmish_Rating",
        GlobalFleetRating = "Global_Fleet_Rating";

    readonly IOnlineServices services;
    readonly TaskCompletionSource<bool> signInTaskSource = new();

    public CloudServicesManager(IOnlineServices services, OnlineServicesInitializer onlineServicesInitializer)
    {
        this.services = services;
        onlineServicesInitializer.Subscribe(Init);
    }

    /// <summary>Fails if the player cannot be signed in.</summary>
    public Task SignedInTask => signInTaskSource.Task;

    async void Init()
    {
        if (services.IsSignedIn) signInTaskSource.TrySetResult(true);
        else
        {
            services.SignedIn += OnSignedIn;
            services.SignInFailed += OnSignInFailed;
            await Try(services.SignInAnonymously);
        }
        GlobalEventManager.Subscribe(GlobalEvents.SkirmishRatingChanged, OnSkirmishRatingChanged);
        GlobalEventManager.Subscribe(GlobalEvents.ArmadaRatingChanged, OnArmadaRatingChanged);
        GlobalEventManager.Subscribe(GlobalEvents.ProfileLoaded, OnProfileUpdated);
        GlobalEventManager.Subscribe(GlobalEvents.ProfileUdated, OnProfileUpdated);
    }

    void OnSignedIn()
    {
        services.SignedIn -= OnSignedIn;
        signInTaskSource.TrySetResult(true);
    }

    void OnSignInFailed(Exception fault)
    {
        services.SignInFailed -= OnSignInFailed;
        signInTaskSource.TrySetException(fault);
    }

    void OnProfileUpdated() => _ = Try(() => services.UpdatePlayerName(UserProfile.Instance.name));

    void OnSkirmishRatingChanged()
    {
        _ = Try(() => services.AddPlayerScore(GlobalSkirmishRating, UserProfile.Instance.skirmishRating));
        _ = Try(() => services.AddPlayerScore(BucketedSkirmishRating, UserProfile.Instance.skirmishRating));
    }

    void OnArmadaRatingChanged() => _ = Try(() => services.AddPlayerScore(GlobalFleetRating, UserProfile.Instance.armada.rating));

    /// <summary>Failures are only logged: nothing waits for these calls, and the next change sends everything again.</summary>
    static async Task Try(Func<Task> call)
    {
        try { await call(); }
        catch (Exception fault) { World.Current.Log.Warn("Online services: " + fault.Message); }
    }

    // ---- leaderboards

    public Task SubmitScore(string leaderboardId, double score) => services.AddPlayerScore(leaderboardId, score);
    public Task<IReadOnlyList<LeaderboardEntry>?> GetScores(string leaderboardId, int limit) => services.GetScores(leaderboardId, limit);
    public Task<IReadOnlyList<LeaderboardEntry>?> GetTierScores(string leaderboardId, string tierId, int limit) =>
        services.GetTierScores(leaderboardId, tierId, limit);
    public Task<LeaderboardEntry?> GetOwnEntry(string leaderboardId) => services.GetOwnEntry(leaderboardId);

    public void Dispose()
    {
        GlobalEventManager.Unsubscribe(GlobalEvents.SkirmishRatingChanged, OnSkirmishRatingChanged);
        GlobalEventManager.Unsubscribe(GlobalEvents.ArmadaRatingChanged, OnArmadaRatingChanged);
        GlobalEventManager.Unsubscribe(GlobalEvents.ProfileLoaded, OnProfileUpdated);
        GlobalEventManager.Unsubscribe(GlobalEvents.ProfileUdated, OnProfileUpdated);
    }
}
