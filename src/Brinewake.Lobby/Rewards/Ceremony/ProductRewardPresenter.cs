namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>Shows the reward of a purchase as soon as the lobby can open a dialog.</summary>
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

    /// <summary>The lobby refuses to open a dialog while a screen or another dialog is changing.</summary>
    bool IsReady => dialogController is { DialogChanging: false }
        && LobbyUI.DoesInstanceExist() && LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: not LobbyScreen.None };
}
