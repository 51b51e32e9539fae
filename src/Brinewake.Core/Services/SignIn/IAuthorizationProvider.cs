namespace Brinewake.Core.Services.SignIn;

/// <summary>An account outside the game that a player can sign in with.</summary>
public interface IAuthorizationProvider
{
    /// <summary>Empty while not signed in.</summary>
    string Id { get; }
    /// <summary>The last session ended signed in, so the next may begin so without asking.</summary>
    bool IsSilentAuthentication { get; }
    /// <summary>0 where there is none to sign in with.</summary>
    int SocialNetworkId { get; }
    bool IsSignedIn => Id.Length > 0;
    bool IsAuthenticationInProgress { get; }

    void Initialize();
    /// <summary>Ends after exactly one of the two.</summary>
    Task TryAuthorizeInService(Action? successCallback, Action? failCallback);
    Task LogOut(Action? callback);
}
