/*
 * Represents having no account: Id stays empty, signing in calls failCallback, signing out calls
 * its callback, and both do so before returning a completed task.
 */
namespace Brinewake.Core.Services.SignIn;

/// <summary>For platforms without an account to sign in with.</summary>
public sealed class NoAuthorizationProvider : IAuthorizationProvider
{
    public string Id => "";
    public bool IsSilentAuthentication => false;
    public bool IsAuthenticationInProgress => false;
    public int SocialNetworkId => 0;

    public void Initialize() { }

    public Task TryAuthorizeInService(Action? successCallback, Action? failCallback)
    {
        failCallback?.Invoke();
        return Task.CompletedTask;
    }

    public Task LogOut(Action? callback)
    {
        callback?.Invoke();
        return Task.CompletedTask;
    }
}
