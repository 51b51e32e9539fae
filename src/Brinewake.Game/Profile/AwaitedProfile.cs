namespace Brinewake.Profile;

/// <summary>Stands in until the profile's store has landed: delete this file then.</summary>
public static partial class UserProfile
{
    public static OfferTimer? GetOfferEndShowTimer(string offerId) => null;
    public static long GetFreeProductReceiveTime(string productId) => 0;
    public static void SetTriggerParams(string[] names, string[] values) { }
    public static string? GetTriggerParam(string name) => null;
    public static bool HasTriggerParam(string name) => false;
}
