namespace Brinewake.Core.Services.Analytics;

/// <summary>Attributes players to advertisements, for which the names of the events are enough.</summary>
public sealed class AppsFlyerAnalyticsProvider(IReportService service) : StartOnlyProvider(service, "appsflayer")
{
    public override void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters) => Service.Send(Name, eventName);
}
