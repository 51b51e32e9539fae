namespace Brinewake.Core.Services.Analytics;

/// <summary>Who wants to know where players come from.</summary>
public enum TrafficQualityProviderType
{
    [Name("appsflayer")] AppsFlyer,
}
