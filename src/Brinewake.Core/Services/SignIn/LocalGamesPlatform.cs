/*
 * Derives the account from the device id and lets Outside decide when, and whether, sign-in and
 * auth code requests succeed.
 */
namespace Brinewake.Core.Services.SignIn;

/// <summary>Knows a single player: whoever uses this machine.</summary>
public sealed class LocalGamesPlatform : IGamesPlatform
{
    public bool IsAuthenticated { get; private set; }
    public string UserId => "local_" + Utils.GetDeviceId(false);
    public Task<string> GetServerAuthCode() => Outside.Current.Ask(() => UserId);

    public void Authenticate(Action<SignInStatus> answer) => Outside.Current.Ask(() =>
    {
        // Set before the answer, because GooglePlayAuthorizationProvider checks it together with
        // the status.
        IsAuthenticated = true;
        answer(SignInStatus.Success);
    }, () => answer(SignInStatus.InternalError));

    public void SignOut() => IsAuthenticated = false;
}
