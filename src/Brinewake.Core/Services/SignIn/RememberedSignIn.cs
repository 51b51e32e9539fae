/*
 * Keeps the account's id in memory and saves only the provider's SocialNetworkId in the
 * preferences. Derived classes report outcomes through SetAccount, and Initialize compares the
 * saved number with their own, so another provider's sign-in does not count.
 */
namespace Brinewake.Core.Services.SignIn;

/// <summary>Stores on this device that the player is signed in, so that the next start need not ask.</summary>
public abstract class RememberedSignIn : IAuthorizationProvider
{
    public const string Remembered = "auto_login_to_social";

    public string Id { get; private set; } = "";
    public bool IsSilentAuthentication { get; private set; }
    public bool IsAuthenticationInProgress { get; protected set; }
    public abstract int SocialNetworkId { get; }

    public virtual void Initialize() => IsSilentAuthentication = World.Current.Preferences.Number(Remembered) == SocialNetworkId;
    public abstract Task TryAuthorizeInService(Action? successCallback, Action? failCallback);

    public virtual Task LogOut(Action? callback)
    {
        SetAccount("");
        callback?.Invoke();
        return Task.CompletedTask;
    }

    protected void SetAccount(string id)
    {
        (Id, IsSilentAuthentication) = (id, id.Length > 0);
        // An empty id saves 0, which matches neither provider 1 nor 2 at the next Initialize.
        World.Current.Preferences.Set(Remembered, IsSilentAuthentication ? SocialNetworkId : 0);
        World.Current.Preferences.Save();
    }
}
