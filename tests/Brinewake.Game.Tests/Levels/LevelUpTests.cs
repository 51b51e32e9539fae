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
}
