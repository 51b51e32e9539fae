namespace Brinewake.Core.Services.SignIn;

/// <summary>An external account that the player can sign in with.</summary>
public interface IAuthorizationProvider
{
    /// <summary>Empty if not signed in.</summary>
    string Id { get; }
    /// <summary>Whether the player was signed in at the end of the last session, so that he need not be asked.</summary>
    bool IsSilentAuthentication { get; }
    /// <summary>0 if there is no account to sign in with.</summary>
    int SocialNetworkId { get; }
    bool IsSignedIn => Id.Length > 0;
    bool IsAuthenticationInProgress { get; }

    void Initialize();
    /// <summary>Completes after exactly one of the callbacks.</summary>
    Task TryAuthorizeInService(Action? successCallback, Action? failCallback);
    Task LogOut(Action? callback);
}
