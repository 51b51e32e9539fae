/*
 * Wires the button on the same object to open one dialog. A button whose dialog is missing from
 * the factory is disabled, and one that is already disabled stays so, because the flags are
 * combined.
 */
namespace Brinewake.Lobby.Restrictions;

/// <summary>Opens a dialog that needs no parameters.</summary>
public sealed class OpenDialogButton : Component, IDestination
{
    DialogController dialogController = null!;

    public Dialog dialog;

    public bool Exists => ResourcesManager.DialogFactory.Has(dialog);

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    protected override void OnCreated()
    {
        var button = Object.Get<Button>()!;
        button.Clicked += OpenDialog;
        button.Interactable &= Exists;
    }

    public void OpenDialog() => dialogController.OpenDialog(new(dialog));
}
