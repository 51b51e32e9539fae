namespace Brinewake.Lobby.News;

/// <summary>Hands over what an armada had sunk before the game was closed.</summary>
public sealed class LeftArmadaInformationProvider(InformationController informationController) : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.AFKIncome;
    public override bool HasInfoToShow() => UserProfile.Instance is { armada.hasLeftReward: true } && BaseShownCheck();

    public override void ShowInfo()
    {
        UserProfile.Instance.armada.hasLeftReward = false;
        ServerConnection.GetLeftArmadaReward(Show);
    }

    /// <summary>He may have sailed on while it was fetched.</summary>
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
