/*
 * Holds while the chosen dialog is current and no dialog change is running; unlike in
 * DialogRunCondition, an open question does not block it.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class ActiveDialogCondition : Component, IRunCondition
{
    DialogController dialogController = null!;

    public Dialog dialog;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public bool Check() => dialogController.CurrentDialogName == dialog && !dialogController.DialogChanging;
}
