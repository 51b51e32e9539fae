namespace Brinewake.Lobby.Login;

/// <summary>Asks new players for permission to send data to external services. They can sign in with the same click.</summary>
public sealed class GDPRWindow : Component
{
    const string ShownStatus = "gdpr_shown_status", NewPlayer = "is_new_player";

    Action? onAcceptAction;

    public required Button acceptButton, accountButton, privacyButton, termsButton;
    public bool alwaysShow;

    public bool WasShown => !alwaysShow && World.Preferences.Number(ShownStatus) > 0;
    /// <summary>Whether it was shown in this run.</summary>
    public bool Shown { get; private set; }
    /// <summary>The player has agreed, or did not need to be asked.</summary>
    public bool IsComplete { get; set; }

    protected override void OnCreated()
    {
        var account = (IAuthorizationProvider?)World.Services.Find(typeof(IAuthorizationProvider));
        acceptButton.Clicked += () => OnAcceptClick(0);
        accountButton.Clicked += () => OnAcceptClick(account!.SocialNetworkId);
        accountButton.Object.Active = account is { SocialNetworkId: not 0 };
        foreach (var (button, page) in new[] { (privacyButton, "privacy_policy_link"), (termsButton, "terms_of_use_link") })
        {
            button.Object.Active = Display.CanOpen(Localization.Instance.Get(page));
            button.Clicked += () => World.Display.Open(Localization.Instance.Get(page));
        }
        Object.Active = false;
    }

    public void Show(Action? onAccept)
    {
        onAcceptAction = onAccept;
        Object.Active = Shown = true;
        World.Log.Info("Showing GDPR dialog");
    }

    public void OnAcceptClick(int socialNetworkId)
    {
        World.Preferences.Set(RememberedSignIn.Remembered, socialNetworkId);
        Hide();
        onAcceptAction?.Invoke();
    }

    void Hide()
    {
        World.Preferences.Set(ShownStatus, 1);
        World.Preferences.Set(NewPlayer, 1);
        World.Preferences.Save();
        Object.Active = false;
        IsComplete = true;
    }
}
