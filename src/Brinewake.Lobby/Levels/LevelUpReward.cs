namespace Brinewake.Lobby.Levels;

/// <summary>Shows the reward of a new level and what it unlocked.</summary>
static class LevelUpReward
{
    public static void Open(DialogController dialogs, Action? onClose = null)
    {
        var (fresh, unseen) = (UserProfile.levelUpReward, UserProfile.Instance.unseenLevels);
        var data = (fresh ?? unseen?.Reward) is { } reward
            ? new RewardVisualData(reward, null, AdditionalViewType.None) { IsOwned = fresh == null } : new RewardVisualData();
        var opened = RewardVisualData.CollectNewEntities(
            unseen?.KnownLevel ?? UserProfile.Instance.level - Math.Max(1, UserProfile.numberOfLevelsReceived));
        data.SetupForLevelUp(opened);
        opened.MarkNew();
        dialogs.OpenDialog(new(Dialog.RewardRemastered, data, onClose));
        // The dialog now grants it, however it closes. The next level's reward is a separate one.
        if (dialogs.CurrentDialogName != Dialog.RewardRemastered) return;
        UserProfile.levelUpReward = null;
        ServerConnection.NoteLevelShown();
    }
}
