/*
 * Holds one event until AnalyticsUtils has built its providers.
 */
namespace Brinewake.Core.Services.Analytics;

public readonly record struct DeferredEvent(string Name, IReadOnlyDictionary<string, object>? Parameters);
