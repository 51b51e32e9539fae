namespace Brinewake.Core.Services.Analytics;

/// <summary>Turns the game's reports into what one service understands.</summary>
public interface IAnalyticsProvider
{
    bool IsInitialized { get; }
    /// <summary>Errors arrive there with the place in the code.</summary>
    bool ErrorWithStackTrace { get; }
    /// <summary>May take longer than this call.</summary>
    void Init();
    void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters);
    void SendDevEvent(string eventName, IReadOnlyDictionary<string, object>? parameters);
    void SendError(string message, string stackTrace);
}
