/*
 * Names the analytics services that AnalyticsProviderFactory can create providers for.
 */
namespace Brinewake.Core.Services.Analytics;

public enum AnalyticsProviderType
{
    [Name("engine")] EngineAnalytics,
    [Name("devtodev")] DevToDev,
    [Name("facebook")] Facebook,
    [Name("firebase")] Firebase,
}
