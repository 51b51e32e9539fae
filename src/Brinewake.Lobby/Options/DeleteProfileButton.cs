/*
 * Asks for a confirmation word in a modal window and has the server delete the user once the word
 * matches. OnInputCallback compares the typed text and keeps the result in isDeleteButtonEnabled,
 * and DeleteProfile acts on that flag.
 */
namespace Brinewake.Lobby.Options;

/// <summary>Deletes the player's profile after he has typed a word to confirm it.</summary>
public sealed class DeleteProfileButton : Component
{
    const string DELETE_PROFILE_LABEL = "label_delete_profile", DELETE_PROFILE_DESCRIPTION = "description_delete_profile",
        DELETE_KEY = "delete_key", DELETE_PROFILE_CONFIRM = "label_delete_profile_confirm";

    ModalWindow modalWindow = null!;
    WaitingScreen waitingScreen = null!;
    bool isDeleteButtonEnabled;

    void Construct(ModalWindow modalWindow, WaitingScreen waitingScreen) => (this.modalWindow, this.waitingScreen) = (modalWindow, waitingScreen);

    protected override void OnCreated()
    {
        if (Object.Get<Button>() is { } button) button.Clicked += OnClick;
    }

    public void OnClick()
    {
        // Cleared at each opening, so that a match from an earlier one does not count.
        isDeleteButtonEnabled = false;
        modalWindow.ShowConfirmWithInput("", DELETE_PROFILE_DESCRIPTION, DELETE_PROFILE_CONFIRM,
            [Localization.Instance.Get(DELETE_KEY).ToUpperInvariant()], DELETE_PROFILE_LABEL, DeleteProfile, CancelWaiting, OnInputCallback);
        modalWindow.SetGrayButton();
    }

    void OnInputCallback(string value)
    {
        // Both sides are lowered, so case does not matter: for the word "Delete", "DELETE" and
        // "delete" match, but "delete " with a space does not.
        isDeleteButtonEnabled = value.ToLowerInvariant() == Localization.Instance.Get(DELETE_KEY).ToLowerInvariant();
        if (isDeleteButtonEnabled) modalWindow.SetRedButton();
        else modalWindow.SetGrayButton();
    }

    void DeleteProfile()
    {
        // The flag decides, not the button's colour; without a match the window is not closed
        // here.
        if (!isDeleteButtonEnabled) return;
        modalWindow.Close();
        waitingScreen.Enable();
        ServerConnection.Instance.DeleteUser();
    }

    void CancelWaiting() => modalWindow.Close();
}
