namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Fires when any dialog except a certain one opens.</summary>
public sealed class NotDialogStepTrigger : BaseTutorialStepTrigger
{
    public Dialog dialog;

    public override void Init(Action onTrigger)
    {
        base.Init(onTrigger);
        Hear(GlobalEvents.DialogOpened, OnDialogOpened);
    }

    void OnDialogOpened(object? opened)
    {
        if (opened is Dialog name && name != dialog) Fire(staysArmed: true);
    }
}
