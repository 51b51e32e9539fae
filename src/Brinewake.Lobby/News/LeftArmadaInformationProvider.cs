namespace Brinewake.Lobby.News;

/// <summary>Tells the player that he lost an armada by closing the game, and grants the reward for the ships he sank.</summary>
public sealed class LeftArmadaInformationProvider(InformationController informationController) : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.AFKIncome;
    public override bool HasInfoToShow() => UserProfile.Instance is { armada.hasLeftReward: true } && BaseShownCheck();

    public override void ShowInfo()
    {
        UserProfile.Instance.armada.hasLeftReward = false;
        dialogController!.Question!.ShowConfirm("battle_type_navy_debriefing", "battle_end_lost_surrender", "common_button_ok", Collect, Collect);
    }

    void Collect()
    {
        dialogController!.Question!.Close();
        ServerConnection.GetLeftArmadaReward(Show);
    }

    /// <summary>The player may have left the lobby while the reward was loading.</summary>
    void Show(Reward reward)
    {
        if (dialogController.Exists() && reward.ThereAreRewards())
        {
            dialogController.OpenReward(reward, OnDialogClose, viewType: AdditionalViewType.PrevBattlePass);
            return;
        }
        UserProfile.AddReward(reward, false);
        OnDialogClose();
        // When the message closed, the other news still had to wait for the answer.
        if (BaseShownCheck()) GlobalEventManager.SendEvent(GlobalEvents.DialogClosed, Dialog.None);
    }
}
