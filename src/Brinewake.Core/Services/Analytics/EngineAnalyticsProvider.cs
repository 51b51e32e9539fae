namespace Brinewake.Core.Services.Analytics;

/// <summary>Gathers by itself what it wants to know.</summary>
public sealed class EngineAnalyticsProvider(IReportService service) : StartOnlyProvider(service, "engine");
