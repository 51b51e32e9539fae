/*
 * Signs the player in on the games platform, then offers the platform's auth code to the cloud
 * services. TryAuthorizeInService turns the platform's callback into a task, ProcessAuthentication
 * stores or clears the account, and the resulting Id decides which callback runs.
 */
namespace Brinewake.Core.Services.SignIn;

/// <summary>The player's account on the games platform, which also signs him in to the cloud services.</summary>
public sealed class GooglePlayAuthorizationProvider(IGamesPlatform platform, IOnlineServices cloud) : RememberedSignIn
{
    public override int SocialNetworkId => 2;

    public override async Task TryAuthorizeInService(Action? successCallback, Action? failCallback)
    {
        IsAuthenticationInProgress = true;
        var answered = new TaskCompletionSource<SignInStatus>();
        // TrySetResult ignores a repeated answer, where SetResult would throw.
        platform.Authenticate(status => answered.TrySetResult(status));
        ProcessAuthentication(await answered.Task);
        (Id.Length > 0 ? successCallback : failCallback)?.Invoke();
    }

    void ProcessAuthentication(SignInStatus status)
    {
        IsAuthenticationInProgress = false;
        // Both must hold; a success status without an authenticated platform clears the account
        // and leads to failCallback.
        var isSignedIn = status == SignInStatus.Success && platform.IsAuthenticated;
        SetAccount(isSignedIn ? platform.UserId : "");
        // Not awaited, so the sign-in callbacks do not wait for the cloud.
        if (isSignedIn) _ = OpenCloud();
        else if (status != SignInStatus.Canceled) World.Current.Log.Error("GPGS authentication internal error: " + status);
    }

    /// <summary>A failure here does not affect the sign-in itself.</summary>
    async Task OpenCloud()
    {
        try { await cloud.SignInWithGamesPlatform(await platform.GetServerAuthCode()); }
        catch (Exception fault) when (fault is IOException or InvalidOperationException)
        {
            World.Current.Log.Warn("The cloud services do not take the player's account: " + fault.Message);
        }
    }

    public override Task LogOut(Action? callback)
    {
        platform.SignOut();
        return base.LogOut(callback);
    }
}
