/*
 * Creates the provider object for an enabled service, handing it the shared report service.
 * Nothing is started here: AnalyticsUtils calls Init on the results.
 */
namespace Brinewake.Core.Services.Analytics;

public sealed class AnalyticsProviderFactory(IReportService service)
{
    /// <summary>
    /// A value without a provider gives null, which AnalyticsUtils filters out.
    /// </summary>
    public IAnalyticsProvider? Create(AnalyticsProviderType type) => type switch
    {
        AnalyticsProviderType.EngineAnalytics => new EngineAnalyticsProvider(service),
        AnalyticsProviderType.DevToDev => new DevToDevAnalyticsProvider(service),
        AnalyticsProviderType.Facebook => new FacebookAnalyticsProvider(service),
        AnalyticsProviderType.Firebase => new FirebaseAnalyticsProvider(service),
        _ => null,
    };

    public IAnalyticsProvider? Create(TrafficQualityProviderType type) =>
        type == TrafficQualityProviderType.AppsFlyer ? new AppsFlyerAnalyticsProvider(service) : null;
}
