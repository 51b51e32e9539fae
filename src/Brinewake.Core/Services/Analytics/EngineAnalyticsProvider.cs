namespace Brinewake.Core.Services.Analytics;

/// <summary>Collects its data by itself once started.</summary>
public sealed class EngineAnalyticsProvider(IReportService service) : StartOnlyProvider(service, "engine");
