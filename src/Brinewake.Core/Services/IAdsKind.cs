namespace Brinewake.Core.Services;

/// <summary>One kind of advertisement, loaded and shown one at a time.</summary>
public interface IAdsKind
{
    event Action? Loaded, LoadFailed, Hidden, DisplayFailed;
    /// <summary>The advertisement was watched to its end.</summary>
    event Action? RewardReceived;
    bool IsReady(string adUnitId);
    void Load(string adUnitId);
    /// <param name="placement">Where in the game it is shown.</param>
    void Show(string adUnitId, string placement);
}
