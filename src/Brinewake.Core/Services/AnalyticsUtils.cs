namespace Brinewake.Core.Services;

/// <summary>What the game reports about itself. Nothing leaves the device: the reports are kept for whoever wants to look.</summary>
public sealed class AnalyticsUtils : SingletonAutoCreateBehaviour<AnalyticsUtils>
{
    public List<(string Name, IReadOnlyDictionary<string, object>? Parameters)> Events { get; } = [];
    public List<(string Message, string StackTrace)> Errors { get; } = [];

    public static void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters = null) => Instance.Events.Add((eventName, parameters));
    public static void SendDevEvent(string message, IReadOnlyDictionary<string, object>? parameters = null) => SendEvent(message, parameters);
    public static void SendTrafficQalityEvent(string eventName, IReadOnlyDictionary<string, object>? parameters = null) => SendEvent(eventName, parameters);
    public static void SendError(string message, string stackTrace) => Instance.Errors.Add((message, stackTrace));

    public void Init() { }
}
