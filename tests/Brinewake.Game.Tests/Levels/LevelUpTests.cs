/*
 * Checks how the reward window for a new level displaces an open window, and where the player
 * lands once it closes. One test sets the level-up flag and reward by hand and calls CheckLevelUp;
 * the other grants experience through QuickRewardHandler. Both advance with Until, whose
 * conditions also press Enter or assert on the way.
 */
namespace Brinewake.Game.Tests.Levels;

public class LevelUpTests : FleetScreensTest
{
    [Test]
    public void A_new_level_takes_the_place_of_an_open_window_and_leads_home()
    {
        Dialogs.OpenDialog(new(Dialog.Forge));
        Until(() => Dialogs.CurrentDialog is ForgeDialog { IsOpened: true });
        Wait();
        var blur = World.Root.Find<BlurService>()!;
        (UserProfile.isPlayerLevelUp, UserProfile.levelUpReward) = (true, new Reward { softCash = 10 });
        Lobby.CheckLevelUp();
        Until(() =>
        {
            // Standing inside the condition, this is checked at every pass while the windows
            // change, not just at the end.
            Assert.That(blur.IsActive, "the harbour would be sharp for a moment");
            return Dialogs.CurrentDialog is RewardDialog { IsOpened: true };
        });
        Until(() =>
        {
            World.Ui.Type(Key.Enter);
            return Dialogs is { CurrentDialogName: Dialog.None, IsAnyDialogsInStack: false };
        });
        Assert.That((blur.IsActive, Lobby.CanvasGroup.Interactable, UserProfile.isPlayerLevelUp), Is.EqualTo((false, true, false)));
    }

    [Test]
    public void A_new_level_leads_back_to_the_tasks_that_brought_it()
    {
        Dialogs.OpenDialog(new(Dialog.DailyTasks, new MissionsDialog.Settings(TaskType.Achievement)));
        Until(() => Dialogs.CurrentDialog is MissionsDialog { IsOpened: true });
        Wait();
        // Grants exactly the experience that is missing, so the next level is reached without a
        // direct call to CheckLevelUp.
        World.Root.Find<QuickRewardHandler>()!.HandleInstantWithPartsReward(new Reward { experience = UserProfile.GetExperienceToNextLevel() });
        Until(() => Dialogs.CurrentDialog is RewardDialog { IsOpened: true });
        Until(() =>
        {
            // Enter is typed only while the reward window is current, so that the key does not act
            // on the tasks window that follows.
            if (Dialogs.CurrentDialogName == Dialog.RewardRemastered) World.Ui.Type(Key.Enter);
            return Dialogs.CurrentDialog is MissionsDialog { IsOpened: true, CurrentSectionType: TaskType.Achievement };
        });
        Assert.That((Dialogs.IsAnyDialogsInStack, Lobby.CanvasGroup.Interactable), Is.EqualTo((false, true)));
    }
}
