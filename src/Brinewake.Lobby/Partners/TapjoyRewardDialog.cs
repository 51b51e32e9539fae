/*
 * Shows the balance passed in Settings as a hard currency reward and exchanges it in two steps.
 * OnCollectClick asks the server for the reward, and OnGranted then spends the granted amount at
 * TapjoyService and plays the reward.
 */
namespace Brinewake.Lobby.Partners;

/// <summary>Lets the player collect gems earned from partners' offers.</summary>
public sealed class TapjoyRewardDialog : AbstractDialog
{
    public readonly record struct Settings(string currencyName, int balance);

    const string Expected = "crystals";

    Settings settings;
    QuickRewardHandler? quickRewardHandler;
    TapjoyService tapjoyService = null!;

    public required RewardLogicComponent rewardLogic;

    void Construct(QuickRewardHandler? quickRewardHandler, TapjoyService tapjoyService) =>
        (this.quickRewardHandler, this.tapjoyService) = (quickRewardHandler, tapjoyService);

    public override void Init(object? obj, Action onInitComplete)
    {
        settings = (Settings)obj!;
        // A mismatch is logged and the dialog still opens.
        if (!settings.currencyName.Equals(Expected, StringComparison.OrdinalIgnoreCase))
            World.Log.Error($"Tapjoy: currency check fail! Expected {Expected}, but currencyName = {settings.currencyName}");
        rewardLogic.Init(new Reward { hardCash = settings.balance }, true);
        base.Init(obj, onInitComplete);
    }

    public void OnCollectClick()
    {
        if (!tapjoyService.IsEnoughCurrency(settings.balance)) return;
        ServerConnection.GetTapjoyReward(settings.currencyName, settings.balance, OnGranted);
        // IsEnoughCurrency refuses 0, so a second click sends no second request.
        settings = settings with { balance = 0 };
    }

    void OnGranted(Reward reward)
    {
        // Comes before the existence check, so the gems are spent even if the dialog is gone when
        // the answer arrives.
        tapjoyService.ConsumeCurrency(reward.hardCash);
        if (!this.Exists()) return;
        quickRewardHandler?.HandleInstantWithPartsReward(reward);
        TryToDeactivate();
    }
}
