namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>Shows what a product of the shop has brought, as soon as there is a lobby to show it in.</summary>
public sealed class ProductRewardPresenter(IRoutineRunner runner) : IDialogSource
{
    public DialogController? dialogController { get; set; }

    public void ShowDefaultLogicReward(Reward reward, List<RewardAdditionalData>? additionalRewards) =>
        runner.StartRoutine(Present(reward, additionalRewards));

    IEnumerator<Wait> Present(Reward reward, List<RewardAdditionalData>? additionalRewards)
    {
        yield return Wait.Until(() => IsReady);
        dialogController!.OpenReward(reward, null, additionalRewards);
    }

    /// <summary>While a screen or dialog changes, the lobby refuses new ones.</summary>
    bool IsReady => dialogController is { DialogChanging: false, DialogClosing: false, CurrentDialog: not { IsClosing: true } }
        && LobbyUI.DoesInstanceExist() && LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: not LobbyScreen.None };
}
