namespace Brinewake.Lobby.Profile;

/// <summary>The player's plate leads to his name and picture, once he knows his way.</summary>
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
