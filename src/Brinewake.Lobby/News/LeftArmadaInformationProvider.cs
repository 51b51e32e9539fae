namespace Brinewake.Lobby.News;

/// <summary>Grants the reward of an armada that was cut off when the game was closed.</summary>
public sealed class LeftArmadaInformationProvider(InformationController informationController) : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.AFKIncome;
    public override bool HasInfoToShow() => UserProfile.Instance is { armada.hasLeftReward: true } && BaseShownCheck();

    public override void ShowInfo()
    {
        UserProfile.Instance.armada.hasLeftReward = false;
        ServerConnection.GetLeftArmadaReward(Show);
    }

    /// <summary>The player may have left the lobby while the reward was loading.</summary>
    void Show(Reward reward)
    {
        if (dialogController.Exists())
        {
            dialogController.OpenReward(reward, OnDialogClose, viewType: AdditionalViewType.PrevBattlePass);
            return;
        }
        UserProfile.AddReward(reward, false);
        OnDialogClose();
    }
}
