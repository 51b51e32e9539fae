/*
 * Holds one error until AnalyticsUtils has built its providers.
 */
namespace Brinewake.Core.Services.Analytics;

public readonly record struct DeferredError(string Message, string StackTrace);
