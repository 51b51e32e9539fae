/*
 * Loads one advertisement unit through its IAdsKind and reports the result through AdsLoaded and
 * onAdsLoaded. A failure only sets the time of the next attempt; the load itself is repeated from
 * Tick, so the owner has to keep calling Tick.
 */
namespace Brinewake.Core.Services;

/// <summary>Keeps one advertisement of its kind loaded. After a failure it tries again with growing delays.</summary>
public abstract class AbstractAds
{
    const int MaxDeleayPower = 3, MillisecondsInSecond = 1000;
    const long Never = -1;

    int retryAttempt;
    long retryTime;

    protected readonly IAdsKind ads;
    protected readonly string currentAdUnitId;

    public event Action? onAdsLoaded;
    public bool AdsLoaded { get; private set; }

    /// <param name="trustedAdUnitId">For devices on which the usual one causes trouble.</param>
    protected AbstractAds(IAdsKind ads, string adUnitId, string trustedAdUnitId)
    {
        this.ads = ads;
        currentAdUnitId = RestrictionByDeviceModelTemplateList.IsRestricted(AnrRestriction.UnstableAds) ? trustedAdUnitId : adUnitId;
        ads.Loaded += OnLoaded;
        ads.LoadFailed += OnLoadFailed;
        Load();
    }

    static long CurrentTime => (long)(World.Current.RealTime * MillisecondsInSecond);

    protected void Load()
    {
        if (ads.IsReady(currentAdUnitId)) return;
        AdsLoaded = false;
        ads.Load(currentAdUnitId);
    }

    void OnLoaded()
    {
        (retryAttempt, AdsLoaded) = (0, true);
        onAdsLoaded?.Invoke();
    }

    /// <summary>
    /// The delay doubles up to a ceiling: 2, 4, then 8 seconds after the third and each later
    /// failure. A successful load resets the count.
    /// </summary>
    void OnLoadFailed() => retryTime = CurrentTime + (1 << Math.Min(MaxDeleayPower, ++retryAttempt)) * MillisecondsInSecond;

    public void Tick()
    {
        if (retryTime < 0 || CurrentTime < retryTime) return;
        // Cleared before loading, so that one failure leads to one new attempt, not one per tick.
        retryTime = Never;
        Load();
    }
}
