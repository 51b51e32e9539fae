namespace Brinewake.Core.Helpers;

/// <summary>Links that lead out of the game.</summary>
public static partial class Utils
{
    /// <summary>Opens the page with the newest version of the game. The address comes from the server, so only https is accepted.</summary>
    public static bool OpenStorePage()
    {
        var page = ServerConnection.Instance.StoreLink;
        if (page.StartsWith("https://", StringComparison.OrdinalIgnoreCase) && World.Current.Display.Open(page)) return true;
        World.Current.Log.Warn("This is no page to get a new version from: " + page);
        return false;
    }
}
