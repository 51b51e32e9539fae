/*
 * Checks how rewards fly to the counters in the top panel and when they count as owned. The
 * handler puts amounts into the deferred reward, and each landing part moves its share into the
 * profile, so both together stay constant during a flight. Instant rewards start at once, deferred
 * ones at the next change of screen. Enough experience also raises the level, which the lobby then
 * celebrates.
 */
namespace Brinewake.Game.Tests.Rewards;

public class FlightTests : RewardTest
{
    /// <summary>
    /// 100 coins fly in seven parts. Three coins make only three, one coin each.
    /// </summary>
    [TestCase(100, 7), TestCase(3, 3)]
    public void Each_part_reaches_the_profile_and_its_counter_when_it_lands(int amount, int parts)
    {
        Handler.HandleInstantWithPartsReward(new Reward { softCash = amount });
        Assert.That(Player.softCash, Is.EqualTo(100), "nothing has landed yet");
        Game.Frames(3);
        Assert.That(World.Root.FindAll<PartRewardResourceUI>().Count(), Is.EqualTo(parts));
        // Begins with the old value, so a flight of seven parts ends with about eight entries.
        var seen = new List<int> { 100 };
        Until(() =>
        {
            if (Player.softCash != seen[^1]) seen.Add(Player.softCash);
            // Checked in each frame: a coin is either landed or waiting, and the counter shows
            // just the landed ones.
            Assert.That((Player.softCash + Waiting.softCash, TopPanel.softCash.Value), Is.EqualTo((100 + amount, $"{Player.softCash}")));
            return !Flight.InProgress;
        });
        // The sum must match exactly, but the steps may differ by one, since two parts landing in
        // the same frame make a single change.
        Assert.That((seen[^1], seen.Count), Is.EqualTo((100 + amount, parts + 1)).Using<(int Sum,
            int Steps)>((a, b) => a.Sum == b.Sum && Math.Abs(a.Steps - b.Steps) < 2));
    }

    [Test]
    public void Fly_ins_side_by_side_end_together_and_open_the_lobby_again()
    {
        var ended = new List<string>();
        // 120 experience are enough to lift the player from level 1 to level 2.
        Handler.HandleInstantWithPartsReward(new Reward { softCash = 50, experience = 120 }, () => ended.Add("first"));
        Game.Frames(5);
        Assert.That(Lobby.CanvasGroup.Interactable, Is.False, "a new level is on its way");
        Handler.HandleInstantWithPartsReward(new Reward { hardCash = 2 }, () => ended.Add("second"));
        // Comes during a running flight and must not be accepted: its callback may not appear in
        // the list below.
        Handler.TryPlayAnimation(true, () => ended.Add("refused"));
        Until(() => !Flight.InProgress);
        Assert.That(ended, Is.EqualTo(new[] { "first", "second" }));
        Assert.That((Player.softCash, Player.hardCash, Player.level, Waiting.IsEmpty), Is.EqualTo((150, 7, 2, true)));
        Until(() => Dialogs.CurrentDialogName == Dialog.RewardRemastered);
        // The reward dialog is current and the glory road lies beneath it on the stack.
        Assert.That((Dialogs.DialogStackHead.dialogName, Lobby.CanvasGroup.Interactable, UserProfile.isPlayerLevelUp),
            Is.EqualTo((Dialog.GloryRoad, true, false)));
    }

    /// <summary>Who collects several rewards in a row does not wait for each of them.</summary>
    [Test]
    public void The_click_that_ends_a_flight_also_reaches_its_button()
    {
        var (clicks, button) = (0, new SceneObject(World, "button", Lobby.LobbyCanvas));
        (button.AddRect().Width, button.Rect!.Height) = (200, 100);
        button.Add<Button>().Clicked += () => clicks++;
        Handler.HandleInstantWithPartsReward(new Reward { softCash = 50, dailyTaskPoints = 20 });
        // Half a second in, parts are still in the air. The one click below must land them all and
        // also count for the button.
        Game.Seconds(0.5f);
        World.Ui.Move(Headless.PointOf(button));
        World.Ui.Press();
        Game.Frames(1);
        World.Ui.Release();
        Game.Frames(1);
        Assert.That((clicks, Player.softCash, Player.dailyTaskPoints), Is.EqualTo((1, 150, 20)));
    }

    [Test]
    public void A_level_reached_while_the_screen_changes_is_shown_on_the_next_one()
    {
        Handler.HandleInstantWithPartsReward(new Reward { experience = 120 });
        Until(() => UserProfile.isPlayerLevelUp);
        Lobby.SelectScreen(LobbyScreen.Equipment);
        // Asks for the celebration while the new screen is still opening, so it must wait for that
        // screen and not get lost.
        Lobby.CheckLevelUp();
        Until(() => Dialogs.CurrentDialogName == Dialog.GloryRoad);
        Assert.That(Lobby.CurrentScreen, Is.EqualTo(LobbyScreen.Equipment));
    }

    [TestCase(20, 7), TestCase(0, 0)]
    public void What_a_battle_left_flies_in_at_the_next_screen_and_losses_do_not_fly(int coins, int parts)
    {
        Player.skirmishRating = 30;
        Handler.HandleDeferredReward(new Reward { softCash = coins, skirmishRating = -12 });
        // Without a change of screen nothing moves, however long the player waits.
        Game.Seconds(2);
        Assert.That((Player.softCash, Player.skirmishRating), Is.EqualTo((100, 30)));
        Select(LobbyScreen.Equipment);
        Game.Frames(2);
        // The loss is applied at once, 30 - 12 = 18, while the coins are still flying. With no
        // coins there are no parts at all.
        Assert.That((Player.skirmishRating, World.Root.FindAll<PartRewardResourceUI>().Count()), Is.EqualTo((18, parts)));
        Until(() => !Flight.InProgress);
        Assert.That((Player.softCash, Player.skirmishRating, Waiting.IsEmpty), Is.EqualTo((100 + coins, 18, true)));
    }

    /// <summary>
    /// The dialog opens either during the flight or after it. Both orders must end with the
    /// player's plate hidden and the title visible.
    /// </summary>
    [TestCase(true), TestCase(false)]
    public void A_dialogs_title_is_read_as_soon_as_all_has_landed(bool isOpenedBefore)
    {
        Handler.HandleInstantWithPartsReward(new Reward { experience = 5 });
        Game.Frames(5);
        if (isOpenedBefore) Open(Dialog.League);
        Until(() => !Flight.InProgress);
        if (!isOpenedBefore) Open(Dialog.League);
        Assert.That((TopPanel.playerIconContainer.Object.Active, TopPanel.screenNameKey.Object.InUse), Is.EqualTo((false, true)));
    }

    [Test]
    public void A_dialog_may_have_a_title_of_its_own_in_the_plates_place()
    {
        Handler.HandleInstantWithPartsReward(new Reward { experience = 5 });
        Until(() => !Flight.InProgress);
        Assert.That(TopPanel.playerIconContainer.Object.Active, "what has landed is seen for a moment");
        // Hides the plate at once instead of letting its moment run out, so that a dialog can use
        // the place.
        TopPanel.ShowExperiencePanel(false);
        Assert.That(TopPanel.playerIconContainer.Object.Active, Is.False);
    }

    [Test]
    public void No_currency_stays_in_the_air()
    {
        var reward = new Reward();
        // Goes through the list of kinds itself, so a kind added there is tested too. A failure
        // names the kinds that never landed.
        foreach (var kind in Amounts.Kinds) reward[kind] = 3;
        Handler.HandleInstantReward(reward);
        Until(() => !Flight.InProgress);
        Assert.That(Amounts.Kinds.Where(kind => Waiting[kind] != 0), Is.Empty);
    }
}
