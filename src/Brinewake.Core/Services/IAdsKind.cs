namespace Brinewake.Core.Services;

/// <summary>One kind of adverts: one at a time is loaded, then shown.</summary>
public interface IAdsKind
{
    event Action? Loaded, LoadFailed, Hidden, DisplayFailed;
    /// <summary>It was watched to its end.</summary>
    event Action? RewardReceived;
    bool IsReady(string adUnitId);
    void Load(string adUnitId);
    /// <param name="placement">Where in the game.</param>
    void Show(string adUnitId, string placement);
}
