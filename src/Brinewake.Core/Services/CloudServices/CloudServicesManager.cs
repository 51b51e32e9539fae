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

    /// <summary>Sends the player's score, then returns the best entries and the player's own. Both are null if the service does not answer.</summary>
    /// <param name="tierId">If given, only entries of this league are returned.</param>
    public async Task<(IReadOnlyList<LeaderboardEntry>? Best, LeaderboardEntry? Own)> GetStanding(string leaderboardId, double score, int limit,
        string? tierId = null)
    {
        await Task.WhenAny(services.AddPlayerScore(leaderboardId, score));
        var best = tierId == null ? services.GetScores(leaderboardId, limit) : services.GetTierScores(leaderboardId, tierId, limit);
        var own = services.GetOwnEntry(leaderboardId);
        await Task.WhenAny(best);
        await Task.WhenAny(own);
        return (Answer(best), Answer(own));

        static T? Answer<T>(Task<T?> asked) where T : class => asked.IsCompletedSuccessfully ? asked.Result : null;
    }

    public void Dispose()
    {
        GlobalEventManager.Unsubscribe(GlobalEvents.SkirmishRatingChanged, OnSkirmishRatingChanged);
        GlobalEventManager.Unsubscribe(GlobalEvents.ArmadaRatingChanged, OnArmadaRatingChanged);
        GlobalEventManager.Unsubscribe(GlobalEvents.ProfileLoaded, OnProfileUpdated);
        GlobalEventManager.Unsubscribe(GlobalEvents.ProfileUdated, OnProfileUpdated);
    }
}
