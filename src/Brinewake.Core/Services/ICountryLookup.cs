namespace Brinewake.Core.Services;

/// <summary>Finds out in which country the game is played.</summary>
public interface ICountryLookup
{
    /// <param name="timeout">In seconds; 0 for no limit.</param>
    /// <param name="failed">Receives the kind of failure and its message.</param>
    void Ask(int timeout, Action<string> found, Action<string, string> failed);
}
