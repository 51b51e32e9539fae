/*
 * Feeds the number of collectable achievement rewards to the shared badge and opens the missions
 * dialog at the achievements.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>A badge for achievements. On a button, it also opens them.</summary>
public sealed class AchievementsButton : AbstractMissionBadge, IDestination
{
    DialogController? dialogController;

    protected override int Count => CollectableRewards.OfAchievements;
    /// <summary>
    /// Achievements are shown inside the daily tasks dialog, so that dialog decides.
    /// </summary>
    public bool Exists => ResourcesManager.DialogFactory.Has(Dialog.DailyTasks);

    void Construct(DialogController? dialogController) => this.dialogController = dialogController;

    public void OpenDialog() => dialogController?.OpenDialog(new(Dialog.DailyTasks, new MissionsDialog.Settings(TaskType.Achievement)));
}
