/*
 * Starts the service once and becomes initialized only when the callback reports "Available".
 * Events then go out with parameters converted to numbers and short texts, while errors go out
 * with their stack trace.
 */
namespace Brinewake.Core.Services.Analytics;

/// <summary>Reports events and crashes. If its start fails, it is not retried until the next run.</summary>
public sealed class FirebaseAnalyticsProvider(IReportService service) : IAnalyticsProvider
{
    const string Name = "firebase";
    const int LongestText = 100;

    /// <summary>
    /// Stays set after the first Init, whatever the outcome, and so blocks further starts.
    /// </summary>
    bool isInitializing;

    public bool IsInitialized { get; private set; }
    public bool ErrorWithStackTrace => true;

    public void Init()
    {
        if (IsInitialized || isInitializing) return;
        isInitializing = true;
        service.Start(Name, status =>
        {
            IsInitialized = status == "Available";
            if (!IsInitialized) World.Current.Log.Error("Could not resolve all Firebase dependencies: " + status);
        });
    }

    public void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters)
    {
        // Covers the time between Init and the callback, when events are dropped.
        if (IsInitialized) service.Send(Name, eventName, ConvertToFirebaseParameters(eventName, parameters));
    }

    public void SendDevEvent(string eventName, IReadOnlyDictionary<string, object>? parameters) => SendEvent(eventName, parameters);

    /// <summary>
    /// Bypasses the conversion, so a long message or stack trace is not cut to LongestText.
    /// </summary>
    public void SendError(string message, string stackTrace) =>
        service.Send(Name, "exception", new Dictionary<string, object> { ["message"] = message, ["stack_trace"] = stackTrace });

    /// <summary>Null if any parameter has an unknown type.</summary>
    public static IReadOnlyDictionary<string, object>? ConvertToFirebaseParameters(string eventName, IReadOnlyDictionary<string, object>? parameters)
    {
        // Null parameters become an empty set, so a null result can only mean an unsupported type.
        // A text of 120 characters keeps its first 100.
        var converted = EventParameters.Convert(parameters ?? new Dictionary<string, object>(),
            text => text.Length > LongestText ? text[..LongestText] : text, out var fault);
        if (converted == null) World.Current.Log.Error($"Firebase: Unknown parameter type! Log failed {eventName} : {fault}");
        return converted;
    }
}
