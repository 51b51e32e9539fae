/*
 * Takes one sign-in from the click to its result. A click while signed out shows the waiting state
 * and calls SetSocialNetwork; after success, AuthorizationRequest reports a user id, and
 * SocialAuthorizationSuccess is sent if it is the current player's. Each button listens for that
 * event and for the failure event, so a sign-in started on one button changes the others too. A
 * click while signed in logs out, if canLogout allows it.
 */
namespace Brinewake.Lobby.Options;

/// <summary>Signs the player in to an external account, or out of it. All such buttons show the same sign-in.</summary>
public sealed class SocialAuthorizationButton : Component
{
    const string NotAwaitLogin = "not_await_login_social";

    ModalWindow modalWindow = null!;
    ISelectProfileListener? selectProfileListener;
    bool isSignedIn;

    public required LocalizationKey buttonText;
    public required SceneObject loginMarker;
    public required Button loginButton;
    public bool canLogout;
    public int socialNetworkId;
    public string loginKey = "label_login", logoutKey = "label_logout", waitingKey = "label_login_waiting";

    public int SocialNetworkId => socialNetworkId;

    void Construct(ModalWindow modalWindow, ISelectProfileListener? selectProfileListener) =>
        (this.modalWindow, this.selectProfileListener) = (modalWindow, selectProfileListener);

    protected override void OnCreated()
    {
        loginButton.Clicked += OnLoginButtonClick;
        this.Listen(GlobalEvents.SocialAuthorizationSuccess, ShowSignedIn);
        this.Listen(GlobalEvents.SocialAuthorizationFail, ShowSignedOut);
    }

    /// <summary>Hides the button if no such sign-in is available.</summary>
    public void Setup()
    {
        var server = ServerConnection.Instance;
        var provider = server.GetSocialNetworkProvider(socialNetworkId);
        Object.Active = provider != null;
        // Two conditions: the server's current network is the one of this button, and an account
        // id is present.
        SetSignedIn(server.SocialNetworkId == socialNetworkId && server.socialServiceAuthorizationId.Length > 0);
        // Comes last, because SetSignedIn has just set the login or logout text and would cover a
        // sign-in that is still running.
        if (provider is { IsAuthenticationInProgress: true }) SetAwaitSocialAuthorization();
    }

    void ShowSignedIn() => SetSignedIn(true);
    void ShowSignedOut() => SetSignedIn(false);

    public void SetSignedIn(bool value)
    {
        isSignedIn = loginMarker.Active = value;
        buttonText.SetTextId(value ? logoutKey : loginKey);
        // Signed out, the button can be clicked; signed in, it can be clicked only if it may log
        // out.
        loginButton.Interactable = !value || canLogout;
    }

    /// <summary>Called when a sign-in starts.</summary>
    public void SetAwaitSocialAuthorization()
    {
        buttonText.SetTextId(waitingKey);
        loginButton.Interactable = false;
    }

    async void OnLoginButtonClick()
    {
        if (!isSignedIn)
        {
            SetAwaitSocialAuthorization();
            ServerConnection.Instance.SetSocialNetwork(socialNetworkId, OnSuccessfulAuthorization, OnAuthorizationFail);
        }
        else if (canLogout) await ServerConnection.Instance.LogOut(ShowSignedOut);
    }

    void OnSuccessfulAuthorization()
    {
        SetSignedIn(true);
        // Deleted until the profile is confirmed; OnAuthorizationSuccess sets it again. If the
        // game restarts for another profile, the key stays deleted.
        World.Preferences.Delete(NotAwaitLogin);
        ServerConnection.Instance.AuthorizationRequest(selectProfileListener, OnAuthorizationSuccess);
    }

    /// <summary>The game restarts if the account belongs to another profile.</summary>
    void OnAuthorizationSuccess(bool isSuccess, int userId)
    {
        // A failed request is handled like a foreign user id: the game restarts, and no success
        // event is sent.
        if (!isSuccess || userId != UserProfile.UserId)
        {
            // The server already has the other player, whose profile this one must not replace.
            ServerConnection.Instance.simulator.BlockSaving();
            ServerConnection.Instance.RestartGame();
            return;
        }
        GlobalEventManager.SendEvent(GlobalEvents.SocialAuthorizationSuccess);
        World.Preferences.Set(NotAwaitLogin, 1);
    }

    void OnAuthorizationFail()
    {
        // Ends the waiting state and makes the button clickable again, so the player can retry.
        SetSignedIn(false);
        modalWindow.ShowSocialAuthorizationFail(null);
    }
}
