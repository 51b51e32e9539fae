/*
 * Works through the transactions in the player's profile. Leaving the store makes the controller
 * check this provider; ConsumeTransaction then has the server consume the first entry and opens
 * its reward, with itself as the callback for the next. Unblock is called once the list is empty.
 */
namespace Brinewake.Lobby.Partners;

/// <summary>Grants the rewards exchanged in the rewards store, one after the other.</summary>
public sealed class ScutiRewardHandler : SceneInformationProvider
{
    WaitingScreen? waitingScreen;
    ScutiShopHandler? scutiShopHandler;

    public override InformationType InfoType => InformationType.ScutiReward;
    public override bool BlockController => true;

    static List<string> Transactions => UserProfile.Instance.scutiTransactions;

    void Construct(WaitingScreen? waitingScreen, ScutiShopHandler? scutiShopHandler) =>
        (this.waitingScreen, this.scutiShopHandler) = (waitingScreen, scutiShopHandler);

    protected override void OnCreated()
    {
        base.OnCreated();
        // The base has registered the provider already, so transactions in the profile can be
        // granted without a shop handler.
        if (scutiShopHandler == null) return;
        scutiShopHandler.onShopExit += CheckRewards;
        UndoLater(() => scutiShopHandler.onShopExit -= CheckRewards);
    }

    void CheckRewards() => informationController?.ForceProviderCheck(this);

    /// <summary>
    /// Where a lobby exists, it must rest on the home screen; without one, this test is passed.
    /// </summary>
    public override bool HasInfoToShow() => UserProfile.Instance != null && Transactions.Count > 0
        && (!LobbyUI.DoesInstanceExist() || LobbyUI.Instance is { CurrentScreen: LobbyScreen.Home, ScreenChanging: false })
        && waitingScreen?.IsActive != true && !dialogController.IsQuestionOpen;

    public override void ShowInfo() => ConsumeTransaction();

    void ConsumeTransaction()
    {
        if (Transactions.Count == 0)
        {
            informationController!.Unblock();
            return;
        }
        waitingScreen?.Enable();
        var id = Transactions[0];
        ServerConnection.ConsumeScutiTransaction(id, reward =>
        {
            waitingScreen?.Disable();
            // Removed by id, as the list may have changed during the wait.
            Transactions.Remove(id);
            if (this.Exists()) dialogController.OpenReward(reward ?? new Reward(), ConsumeTransaction);
        });
    }
}
