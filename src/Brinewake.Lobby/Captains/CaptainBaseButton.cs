/*
 * Opens the captain dialog for LinkedShip on a click; derived buttons set the ship and do their
 * own set-up in OnAwake.
 */
namespace Brinewake.Lobby.Captains;

/// <summary>Opens the list of captains for one ship.</summary>
public abstract class CaptainBaseButton : Component
{
    DialogController? dialogController;

    public required Button button;

    protected Ship? LinkedShip { get; set; }

    void Construct(DialogController? dialogController) => this.dialogController = dialogController;

    protected override void OnCreated()
    {
        // LinkedShip is read at the click, so a ship set later still counts.
        button.Clicked += () => dialogController?.OpenDialog(new(Dialog.CaptainUnlock, new CaptainUnlockDialog.Settings(LinkedShip)));
        OnAwake();
    }

    protected virtual void OnAwake() { }
}
