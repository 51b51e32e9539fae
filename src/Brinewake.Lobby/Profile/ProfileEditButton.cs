namespace Brinewake.Lobby.Profile;

/// <summary>Opens the dialog for the player's name and picture, once the tutorial allows it.</summary>
public sealed class ProfileEditButton : Component
{
    DialogController dialogController = null!;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    protected override void OnCreated()
    {
        Object.Get<Button>()!.Clicked += OnClick;
        Object.Active = ResourcesManager.DialogFactory.Has(Dialog.ProfileEdit);
    }

    void OnClick()
    {
        if (UserProfile.Instance.isTutorialEnded)
            dialogController.OpenDialog(new(Dialog.ProfileEdit, new ProfileEditDialog.Settings(showCloseButton: true)));
    }
}
