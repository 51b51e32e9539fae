namespace Brinewake.Core.Services.Analytics;

/// <summary>The services that gather reports. Each has calls of its own; a provider knows them.</summary>
public interface IReportService
{
    /// <summary>What it is told goes to others than the player himself, so he must have agreed.</summary>
    bool LeavesDevice { get; }
    /// <param name="ended">Gets "Available", or why it cannot be used. Once, in a later frame.</param>
    void Start(string service, Action<string> ended);
    void Send(string service, string call, IReadOnlyDictionary<string, object>? values = null);
}
