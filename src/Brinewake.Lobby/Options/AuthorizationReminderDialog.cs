/*
 * Remembers in Init whether the top panel was enabled, hides the panel while the dialog is
 * configured and restores the remembered state in Deactivate. A successful sign-in, heard as a
 * global event, shows a message and tries to close the dialog.
 */
namespace Brinewake.Lobby.Options;

/// <summary>Reminds the player after several sessions that an account protects his progress.</summary>
public sealed class AuthorizationReminderDialog : WindowDialog
{
    bool topPanelStatus;

    public SocialAuthorizationButton[] signInButtons = [];

    protected override void OnCreated() => this.Listen(GlobalEvents.SocialAuthorizationSuccess, OnSignedIn);

    void OnSignedIn()
    {
        // Listening starts at creation, so the event also arrives while the dialog is closed.
        if (!IsOpened) return;
        PopupFadeMessage?.Show("authorization_reminder_done");
        TryToDeactivate();
    }

    public override void Init(object? obj, Action onInitComplete)
    {
        topPanelStatus = TopDataPanel.IsEnabled;
        foreach (var button in signInButtons) button.Setup();
        base.Init(obj, onInitComplete);
    }

    public override bool HidesTopPanel => true;

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.Enable(false);
    }

    public override void Deactivate()
    {
        TopDataPanel.Enable(topPanelStatus);
        base.Deactivate();
    }
}
