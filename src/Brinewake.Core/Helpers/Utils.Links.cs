namespace Brinewake.Core.Helpers;

/// <summary>Ways out of the game.</summary>
public static partial class Utils
{
    /// <summary>Where a newer game is to be had. The server names it, so nothing but a secure page will do.</summary>
    public static bool OpenStorePage()
    {
        var page = ServerConnection.Instance.StoreLink;
        if (page.StartsWith("https://", StringComparison.OrdinalIgnoreCase) && World.Current.Display.Open(page)) return true;
        World.Current.Log.Warn("This is no page to get a new version from: " + page);
        return false;
    }
}
