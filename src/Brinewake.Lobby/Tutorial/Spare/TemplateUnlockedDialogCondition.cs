namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>A new level shows a certain kind of gift.</summary>
public sealed class TemplateUnlockedDialogCondition : Component, IRunCondition
{
    DialogController dialogController = null!;

    public RewardDialogObject.StepType templateType;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public bool Check() =>
        dialogController is { DialogChanging: false, CurrentDialog: RewardDialog { IsLevelUp: true } dialog } && dialog.CurrentStep == templateType;
}
