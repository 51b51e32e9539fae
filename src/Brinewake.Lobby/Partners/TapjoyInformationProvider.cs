/*
 * Turns a partner balance reported by TapjoyService into a TapjoyRewardDialog. The balance arrives
 * through a callback, so a HasInfoToShow call that finds none requests it and answers false, and a
 * later call can succeed.
 */
namespace Brinewake.Lobby.Partners;

/// <summary>Opens a dialog when the player has earned gems from partners' offers.</summary>
public sealed class TapjoyInformationProvider : HomeInformationProvider
{
    readonly TapjoyService tapjoyService;
    string currencyName = "";
    int lastBalanceValue;

    public override InformationType InfoType => InformationType.AFKIncome;
    public override bool BlockController => false;
    public override IReadOnlyList<GlobalEvents> WakingEvents => [.. base.WakingEvents, GlobalEvents.OnTutorialHintShown];

    public TapjoyInformationProvider(InformationController informationController, TapjoyService tapjoyService) : base(informationController)
    {
        this.tapjoyService = tapjoyService;
        // Registered before CheckBalance, so that the answer to the first request is stored.
        tapjoyService.SetCheckBalanceCallback((name, balance) => (currencyName, lastBalanceValue) = (name, balance));
        CheckBalance();
    }

    /// <summary>Requests the balance if it is unknown; the answer arrives later.</summary>
    bool CheckBalance()
    {
        if (currencyName.Length > 0 && lastBalanceValue > 0) return true;
        tapjoyService.CheckBalance();
        return false;
    }

    /// <summary>
    /// CheckBalance stands first, so a missing balance is requested even while BaseShownCheck would
    /// refuse.
    /// </summary>
    public override bool HasInfoToShow() => CheckBalance() && BaseShownCheck();

    public override void ShowInfo()
    {
        dialogController!.OpenDialog(new(Dialog.TapjoyReward, new TapjoyRewardDialog.Settings(currencyName, lastBalanceValue)));
        // Forgets the amount just shown; the next check has to ask for a new one.
        lastBalanceValue = 0;
    }
}
