namespace Brinewake.Core.Services;

/// <summary>The country the player is in. Nobody is asked for it.</summary>
public static class Geolocation
{
    public static string CountryCode => "US";
}
