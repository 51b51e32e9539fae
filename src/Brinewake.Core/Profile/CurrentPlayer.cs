namespace Brinewake.Core.Profile;

/// <summary>Makes <c>UserProfile.Instance</c> refer to the player of the running game.</summary>
public static class CurrentPlayer
{
    static readonly PerWorld<UserProfileStore> store = new();
    public static UserProfileStore UserProfile => store.Value;
}
