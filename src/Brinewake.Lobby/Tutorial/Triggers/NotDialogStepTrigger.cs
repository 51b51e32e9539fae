namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Fires when the player is asked a question, or any dialog except a certain one opens.</summary>
public sealed class NotDialogStepTrigger : BaseTutorialStepTrigger
{
    DialogController dialogController = null!;

    public Dialog dialog;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        Hear(GlobalEvents.DialogOpened, OnDialogOpened);
    }

    protected override void OnFrame(float seconds)
    {
        if (active && dialogController.IsQuestionOpen) Fire();
    }

    void OnDialogOpened(object? opened)
    {
        if (opened is Dialog name && name != dialog) Fire(staysArmed: true);
    }
}
