namespace Brinewake.Core.Services.Analytics;

/// <summary>The analytics services. Each has its own calls, which its provider knows.</summary>
public interface IReportService
{
    /// <summary>Whether data is sent to third parties, which needs the player's consent.</summary>
    bool LeavesDevice { get; }
    /// <param name="ended">Receives "Available" or the reason for a failure. Called once, in a later frame.</param>
    void Start(string service, Action<string> ended);
    void Send(string service, string call, IReadOnlyDictionary<string, object>? values = null);
}
