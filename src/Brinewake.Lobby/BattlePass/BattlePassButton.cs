/*
 * Leads from the lobby to the season's dialog and checks its own visibility again whenever the
 * data changes.
 */
namespace Brinewake.Lobby.BattlePass;

public sealed class BattlePassButton : BattlePassVisualButton, IDestination
{
    const string BATTLE_PASS_NO_ACTIVE = "battle_pass_no_active";

    DialogController? dialogController;
    PopupFadeMessage? popupFadeMessage;

    public bool Exists => ResourcesManager.DialogFactory.Has(Dialog.BattlePass);

    void Construct(DialogController? dialogController, PopupFadeMessage? popupFadeMessage) =>
        (this.dialogController, this.popupFadeMessage) = (dialogController, popupFadeMessage);

    /// <summary>Hidden while no season is planned.</summary>
    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.DataChanged, Appear);
        Appear();
    }

    void Appear() => Object.Active = NextDate != DateTime.MinValue;

    public void OpenBattlePass()
    {
        // The button is already visible when only a next date is known, so a click can come
        // without a running season; then a short message appears instead of the dialog.
        if (Pass != null) dialogController?.OpenDialog(new(Dialog.BattlePass));
        else popupFadeMessage?.Show(BATTLE_PASS_NO_ACTIVE);
    }
}
