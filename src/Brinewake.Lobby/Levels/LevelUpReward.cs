namespace Brinewake.Lobby.Levels;

/// <summary>Shows the reward of a new level and what it unlocked.</summary>
static class LevelUpReward
{
    public static void Open(DialogController dialogs, Action? onClose = null)
    {
        var data = UserProfile.levelUpReward is { } reward ? new RewardVisualData(reward, null, AdditionalViewType.None) : new RewardVisualData();
        var opened = RewardVisualData.CollectNewEntities();
        data.SetupForLevelUp(opened);
        opened.MarkNew();
        dialogs.OpenDialog(new(Dialog.RewardRemastered, data, onClose));
        // The dialog now grants it, however it closes. The next level's reward is a separate one.
        if (dialogs.CurrentDialogName == Dialog.RewardRemastered) UserProfile.levelUpReward = null;
    }
}
