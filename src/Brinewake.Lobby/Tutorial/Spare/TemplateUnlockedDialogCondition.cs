namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>True while the reward dialog for a new level shows things of a certain kind.</summary>
public sealed class TemplateUnlockedDialogCondition : Component, IRunCondition
{
    DialogController dialogController = null!;

    public RewardDialogObject.StepType templateType;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public bool Check() =>
        dialogController is { DialogChanging: false, CurrentDialog: RewardDialog { IsLevelUp: true } dialog } && dialog.CurrentStep == templateType;
}
