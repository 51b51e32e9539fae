namespace Brinewake.Core.Services;

/// <summary>Tells from where in the world the game is played.</summary>
public interface ICountryLookup
{
    /// <param name="timeout">In seconds; 0 waits for ever.</param>
    /// <param name="failed">Gets what kind of failure it was, and its text.</param>
    void Ask(int timeout, Action<string> found, Action<string, string> failed);
}
