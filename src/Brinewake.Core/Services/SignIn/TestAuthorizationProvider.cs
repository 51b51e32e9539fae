/*
 * Signs in without an external service: after 10 milliseconds it stores the device id with a
 * suffix as the account and calls successCallback; failCallback is not used.
 */
namespace Brinewake.Core.Services.SignIn;

/// <summary>Signs everybody in at once, for work on the sign-in.</summary>
public sealed class TestAuthorizationProvider : RememberedSignIn
{
    static readonly TimeSpan duration = TimeSpan.FromMilliseconds(10);

    public override int SocialNetworkId => 1;

    public override async Task TryAuthorizeInService(Action? successCallback, Action? failCallback)
    {
        IsAuthenticationInProgress = true;
        await Task.Delay(duration);
        IsAuthenticationInProgress = false;
        SetAccount(Utils.GetDeviceId(false) + "_test");
        successCallback?.Invoke();
    }
}
