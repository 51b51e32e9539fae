/*
 * True while the chosen dialog is current, no dialog change is running and no question is open.
 * Dialog.None therefore asks for no dialog at all.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class DialogRunCondition : Component, IRunCondition
{
    DialogController dialogController = null!;

    public Dialog dialogName;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public bool Check() =>
        dialogController is { DialogChanging: false, IsQuestionOpen: false } && dialogController.CurrentDialogName == dialogName;
}
