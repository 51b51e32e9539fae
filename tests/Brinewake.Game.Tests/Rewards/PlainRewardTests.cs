/*
 * Opens the old reward dialog through Show and follows it until the reward is paid out or left
 * waiting. Both tests drive the dialog by calling its handlers and let Until run the game between
 * steps, since dialogs and animations need frames to finish. Payment is read from Player, or from
 * Waiting when the dialog is cut short.
 */
namespace Brinewake.Game.Tests.Rewards;

/// <summary>The dialog that shows a reward in one row.</summary>
public class PlainRewardTests : RewardTest
{
    static readonly Content plain = Build("rewards", "league", "equipment/cell.xml", "dialogs/parts", "dialogs/Dialog_reward.xml",
        "dialogs/Dialog_reward_remaster.xml", "dialogs/Dialog_glory_road.xml");

    protected override Content Templates => plain;
    RewardsWindowDialog Shown => World.Root.Find<RewardsWindowDialog>()!;

    void Show(RewardsWindow.AdditionalViewType view, Reward reward)
    {
        Dialogs.OpenOldReward(reward, () => Noted.Add("closed"), view);
        Until(() => World.Root.Find<RewardsWindowDialog>() != null);
    }

    [TestCase(RewardsWindow.AdditionalViewType.None, ExpectedResult = "reward_button_collect_reward")]
    [TestCase(RewardsWindow.AdditionalViewType.SkirmishLost, ExpectedResult = "reward_button_no_reward")]
    public string Two_presses_give_it_once(RewardsWindow.AdditionalViewType view)
    {
        Show(view, new Reward { softCash = 10, battlePass = true });
        Until(() => Shown.victoryExitButton.Active);
        Assert.That(Shown.bigCardsContainer.Children.Length, Is.EqualTo(2));
        var button = Shown.closeButtonText.GetTextId();
        // The second press comes before the dialog has closed. Ten coins on top of 100 must make
        // 110, not 120, and the callback must note "closed" a single time.
        for (var press = 0; press < 2; press++) Shown.OnExitClick();
        Until(() => Dialogs.CurrentDialogName == Dialog.None && !Flight.InProgress);
        Assert.That((Player.softCash, Noted), Is.EqualTo((110, new[] { "closed" })));
        return button;
    }

    [Test]
    public void A_chest_opens_first_and_what_is_cut_off_is_not_lost()
    {
        Show(RewardsWindow.AdditionalViewType.RareBox, new Reward { hardCash = 3 });
        Until(() => World.Root.FindAll<LootboxAnimation>().Any(chest => chest.openWindow.InUse));
        Assert.That(Shown.rewardsView.Active, Is.False);
        World.Root.Find<LootboxAnimationObject>()!.OnOpenLootbox();
        Until(() => Shown.rewardsView.Active);
        // Closed before anything was collected, so the three hardCash must turn up in Waiting.
        Dialogs.CloseAllDialogs();
        Assert.That(Waiting.hardCash, Is.EqualTo(3));
    }
}
