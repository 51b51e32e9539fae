namespace Brinewake.Lobby.Levels;

/// <summary>Shows what a new level has brought and opened.</summary>
static class LevelUpReward
{
    public static void Open(DialogController dialogs, Action? onClose = null)
    {
        var data = UserProfile.levelUpReward is { } reward ? new RewardVisualData(reward, null, AdditionalViewType.None) : new RewardVisualData();
        var opened = RewardVisualData.CollectNewEntities();
        data.SetupForLevelUp(opened);
        opened.MarkNew();
        dialogs.OpenDialog(new(Dialog.RewardRemastered, data, onClose));
        // Now the dialog gives it, however it ends; what the next level brings is another reward.
        if (dialogs.CurrentDialogName == Dialog.RewardRemastered) UserProfile.levelUpReward = null;
    }
}
