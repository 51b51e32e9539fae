namespace Brinewake.Core.Services.Analytics;

/// <summary>Translates the game's analytics events for one service.</summary>
public interface IAnalyticsProvider
{
    bool IsInitialized { get; }
    /// <summary>Whether errors are sent with their stack trace.</summary>
    bool ErrorWithStackTrace { get; }
    /// <summary>May take longer than this call.</summary>
    void Init();
    void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters);
    void SendDevEvent(string eventName, IReadOnlyDictionary<string, object>? parameters);
    void SendError(string message, string stackTrace);
}
