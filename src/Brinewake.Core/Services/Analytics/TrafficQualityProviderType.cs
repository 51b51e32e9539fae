namespace Brinewake.Core.Services.Analytics;

/// <summary>Services that track where players come from.</summary>
public enum TrafficQualityProviderType
{
    [Name("appsflayer")] AppsFlyer,
}
