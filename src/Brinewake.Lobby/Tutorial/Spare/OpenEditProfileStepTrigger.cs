/*
 * Opens the profile dialog without a close button as soon as the step is armed, and ends the step
 * at the next DialogOpened event.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Opens the dialog for the player's name.</summary>
public sealed class OpenEditProfileStepTrigger : BaseTutorialStepTrigger
{
    DialogController dialogController = null!;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        // Subscribed before the dialog opens, so an event sent during OpenDialog is heard too.
        Hear(GlobalEvents.DialogOpened, OnOpened);
        dialogController.OpenDialog(new(Dialog.ProfileEdit, new ProfileEditDialog.Settings { showCloseButton = false }));
    }

    void OnOpened()
    {
        Fire();
        Clear();
    }
}
