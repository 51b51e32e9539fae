namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Asks the player for his name.</summary>
public sealed class OpenEditProfileStepTrigger : BaseTutorialStepTrigger
{
    DialogController dialogController = null!;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        Hear(GlobalEvents.DialogOpened, OnOpened);
        dialogController.OpenDialog(new(Dialog.ProfileEdit, new ProfileEditDialog.Settings { showCloseButton = false }));
    }

    void OnOpened()
    {
        Fire();
        Clear();
    }
}
