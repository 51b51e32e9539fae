namespace Brinewake.Core.Services.Analytics;

/// <summary>Counts what players from each advert do: the names of the events are enough for it.</summary>
public sealed class AppsFlyerAnalyticsProvider(IReportService service) : StartOnlyProvider(service, "appsflayer")
{
    public override void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters) => Service.Send(Name, eventName);
}
