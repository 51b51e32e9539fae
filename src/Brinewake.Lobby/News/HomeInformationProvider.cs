namespace Brinewake.Lobby.News;

/// <summary>Base of news that open a dialog on the home screen. They exist across scenes and do nothing in scenes without dialogs.</summary>
public abstract class HomeInformationProvider : IInformationProvider, IDialogSource
{
    readonly InformationController informationController;

    public DialogController? dialogController { get; set; }
    public abstract InformationType InfoType { get; }
    public virtual bool BlockController => true;
    public virtual IReadOnlyList<GlobalEvents> WakingEvents => [GlobalEvents.ScreenFadeOut, GlobalEvents.DialogClosed];
    IReadOnlyList<GlobalEvents> IInformationProvider.GlobalEvents => WakingEvents;

    protected HomeInformationProvider(InformationController informationController) =>
        (this.informationController = informationController).RegisterProvider(this);

    public abstract bool HasInfoToShow();
    public abstract void ShowInfo();

    protected virtual bool BaseShownCheck() => dialogController.IsQuiet();
    /// <summary>Shows the news at once if nothing else is open, without waiting for an event.</summary>
    protected void ShowNow() => informationController.ForceProviderCheck(this);
    protected virtual void OnDialogClose() => informationController.Unblock();

    protected void Open(Dialog dialog, object? shown = null) => dialogController!.OpenDialog(new(dialog, shown, OnDialogClose));
}
