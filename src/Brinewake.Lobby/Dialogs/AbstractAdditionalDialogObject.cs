namespace Brinewake.Lobby.Dialogs;

/// <summary>
/// A part shared by several dialogs, such as the reward panel. Its template is content/dialogs/parts/DialogObject_ + the text name of its <see
/// cref="AdditionalDialogObjectType"/>.
/// </summary>
public abstract class AbstractAdditionalDialogObject : TutorialObjectsOwner
{
    /// <summary>Whether it is destroyed each time its dialog closes.</summary>
    public bool destroyOnDeactivation;

    protected AbstractDialog parentDialog { get; private set; } = null!;
    protected Action? onCloseAction { get; private set; }
    protected Action? onOpenedAction { get; private set; }
    protected IAudioService? AudioPlayer { get; private set; }
    protected DialogController DialogController { get; private set; } = null!;

    public bool IsDeactivated { get; private set; }

    void Construct(IAudioService? audioPlayer, DialogController dialogController) =>
        (AudioPlayer, DialogController) = (audioPlayer, dialogController);

    public virtual void Init(object? obj, AbstractDialog parentDialog, Action<AbstractAdditionalDialogObject>? onInitComplete)
    {
        this.parentDialog = parentDialog;
        CopyTutorialObjectsToContainer();
        onInitComplete?.Invoke(this);
    }

    public virtual void Show()
    {
        IsDeactivated = false;
        Object.Active = true;
    }

    public virtual void Deactivate()
    {
        Object.Active = false;
        IsDeactivated = true;
        onCloseAction?.Invoke();
    }

    public void SetOnCloseAction(Action? action) => onCloseAction = action;
    public void SetOnOpenedAction(Action? action) => onOpenedAction = action;
}
