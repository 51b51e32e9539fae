/*
 * Registers a component with the InformationController when it is created and takes it off again
 * when it is destroyed. Derived classes answer whether there is something to show and then show
 * it. An override of OnCreated or OnDestroyed has to call the base method, or the registration is
 * not made or not undone.
 */
namespace Brinewake.Lobby.News;

/// <summary>Base of news providers that belong to a scene.</summary>
public abstract class SceneInformationProvider : Component, IInformationProvider
{
    /// <summary>
    /// Null if the scene supplies no controller; registering is then skipped.
    /// </summary>
    protected InformationController? informationController { get; private set; }
    protected DialogController dialogController { get; private set; } = null!;

    public abstract InformationType InfoType { get; }
    public virtual bool BlockController => false;
    public virtual IReadOnlyList<GlobalEvents> WakingEvents => [GlobalEvents.ScreenFadeOut, GlobalEvents.DialogClosed];
    IReadOnlyList<GlobalEvents> IInformationProvider.GlobalEvents => WakingEvents;

    void Construct(DialogController dialogController, InformationController? informationController) =>
        (this.dialogController, this.informationController) = (dialogController, informationController);

    protected override void OnCreated() => informationController?.RegisterProvider(this);
    protected override void OnDestroyed() => informationController?.UnregisterProvider(this);

    public abstract bool HasInfoToShow();
    public abstract void ShowInfo();
}
