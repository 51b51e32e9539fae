/*
 * Checks the reward dialog from its opening to the moment the player owns everything: the order of
 * steps, chests, queued or covered rewards, and the cards for a new level. Show opens a reward,
 * and ClickThrough claims it step by step and returns the steps as text to compare. Ships and
 * captains go to the profile, while coins pass through the deferred reward and fly to their
 * counter. A test that reads the final coins therefore waits for the flight or adds both places.
 */
namespace Brinewake.Game.Tests.Rewards;

public class CeremonyTests : RewardTest
{
    RewardDialogObject Panel => World.Root.Find<RewardDialogObject>()!;
    /// <summary>
    /// False also when no reward dialog exists yet, where Panel would give null. Waits can thus
    /// begin before the dialog is there.
    /// </summary>
    bool IsStepShown => World.Root.Find<RewardDialogObject>() is { nextStepButtonContainer.Active: true };

    /// <summary>
    /// A chest counts as closed while its open window is in use. Null means that no chest is
    /// waiting for a click.
    /// </summary>
    LootboxAnimation? ClosedChest => World.Root.FindAll<LootboxAnimation>().FirstOrDefault(chest => chest.openWindow.InUse);

    /// <summary>
    /// Without chests the dialog gets null instead of an empty list. The note lets tests count how
    /// often a reward reports its end.
    /// </summary>
    void Show(Reward reward, params RewardAdditionalData[] chests) =>
        Dialogs.OpenReward(reward, () => Noted.Add("closed"), chests.Length == 0 ? null : [.. chests]);

    /// <summary>Clicks through the whole reward and records the steps.</summary>
    string ClickThrough()
    {
        var steps = new List<string>();
        while (true)
        {
            // A round may begin with a chest or directly with a step. A chest is recorded first,
            // then opened, and its first step follows in the same round.
            Until(() => IsStepShown || ClosedChest != null);
            if (ClosedChest is { } chest)
            {
                steps.Add($"chest {chest.lootboxType}");
                World.Root.Find<LootboxAnimationObject>()!.OnOpenLootbox();
                Until(() => IsStepShown);
            }
            steps.Add($"{Panel.CurrentStep}");
            // Claims twice in each round. If the second call skipped a step, that step would be
            // missing from the returned list.
            Panel.ClaimReward();
            Panel.ClaimReward();
            if (Panel.IsClaimed) return string.Join(", ", steps);
        }
    }

    [Test]
    public void Ship_captain_and_coins_come_in_that_order_and_belong_to_the_player_at_the_end()
    {
        Show(new Reward { ships = [new ShipData("brig") { id = "7" }], captains = [new CaptainData("captain_ann", 0)], softCash = 100 });
        Until(() => IsStepShown);
        // While the first step is on show, neither ship nor captain may be in the profile.
        Assert.That((Player.ships.Count, Player.captains.Length), Is.EqualTo((0, 0)));
        Assert.That(ClickThrough(), Is.EqualTo("Ship, Captain, Consumable"));
        Until(() => Dialogs.CurrentDialogName == Dialog.None);
        // The coins land only after the dialog has closed. Without this wait the sum could still
        // be below 100 + 100 = 200.
        Until(() => !Flight.InProgress);
        Assert.That((Player.softCash, Player.ships.Count, Player.captains.Length, Player.activeShip), Is.EqualTo((200, 1, 1, "7")));
        Assert.That((Player.shipyard.Count(ship => ship == "7"), Noted), Is.EqualTo((1, new[] { "closed" })));
    }

    /// <summary>On another screen, the dialog that was open at home stays hidden.</summary>
    [TestCase(false), TestCase(true)]
    public void A_reward_waits_for_the_screen_that_is_opening(bool isAboveDialog)
    {
        if (isAboveDialog) Open(Dialog.League);
        Lobby.SelectScreen(LobbyScreen.Equipment);
        Show(new Reward { softCash = 100 });
        Until(() => IsStepShown);
        ClickThrough();
        // In the second case the league dialog was opened at home, yet no dialog may be current on
        // the equipment screen after the reward.
        Until(() => Dialogs.CurrentDialogName == Dialog.None && !Flight.InProgress);
        Assert.That(Player.softCash, Is.EqualTo(200));
    }

    /// <summary>News may bring a reward while the player is being asked.</summary>
    [Test]
    public void Escape_answers_a_question_above_a_reward()
    {
        Lobby.ShowExitDialog();
        Show(new Reward { softCash = 100 });
        Until(() => IsStepShown);
        // The question was opened first and the reward second, but the key must close the question
        // and leave the reward current.
        PressBackKey();
        Assert.That((Window.IsOpened, Dialogs.CurrentDialogName), Is.EqualTo((false, Dialog.RewardRemastered)));
    }

    [Test]
    public void A_second_click_on_a_card_closes_its_hint()
    {
        Show(new Reward { softCash = 100 });
        Until(() => IsStepShown);
        // The pointer stays on the card for both clicks: the first opens the hint, the second
        // closes it.
        World.Ui.Move(Headless.PointOf(Panel.itemsCardsContainer.Children[0]));
        foreach (var isOpen in new[] { true, false })
        {
            World.Ui.Press();
            Game.Frames(4);
            World.Ui.Release();
            Game.Frames(4);
            Assert.That(World.Root.Find<PopupHintWindow>()!.Object.Active, Is.EqualTo(isOpen));
        }
    }

    [Test]
    public void Each_chest_opens_by_itself()
    {
        // The main reward is empty, so the steps come from the chests alone. The table has a row
        // of rarity rare for the first id and none for the second, which then appears as Common.
        Show(new Reward(), new RewardAdditionalData(new Reward { softCash = 10 }, "box_rare"),
            new RewardAdditionalData(new Reward { softCash = 5, battlePass = true }, "unknown"));
        Assert.That(ClickThrough(), Is.EqualTo("chest Rare, Consumable, chest Common, BattlePass, Consumable"));
        Game.Frames(3);
        // The coins of both chests, 10 + 5, have not landed yet and are found in the deferred
        // reward.
        Assert.That(Waiting.softCash, Is.EqualTo(15));
    }

    [Test]
    public void A_short_reward_stands_in_the_middle_also_after_a_long_one()
    {
        string[] things = ["gun", "long_gun", "sailor", "mast", "sloop", "brig"];
        // Three currencies and six kinds of parts overfill the row, so it is shifted. The long
        // reward comes first, because a shift left over from it would show on the single card
        // after it.
        var many = new Reward { softCash = 1, hardCash = 1, captainMedals = 1, itemFragments = things.ToDictionary(thing => thing, _ => 1) };
        foreach (var (reward, isMoved) in new[] { (many, true), (new Reward { softCash = 1 }, false) })
        {
            Show(reward);
            Until(() => IsStepShown);
            Assert.That(Panel.itemsContainerSrollRect.At.X > 0, Is.EqualTo(isMoved));
            ClickThrough();
            Until(() => Dialogs.CurrentDialogName == Dialog.None);
        }
    }

    [Test]
    public void A_second_reward_waits_for_the_first()
    {
        Show(new Reward { softCash = 10 });
        Show(new Reward { softCash = 5 });
        ClickThrough();
        // Waits for the first reward's step to vanish, so that the second ClickThrough begins with
        // the second reward. Both together make 100 + 10 + 5 = 115.
        Until(() => !IsStepShown);
        ClickThrough();
        Until(() => Dialogs.CurrentDialogName == Dialog.None && !Flight.InProgress);
        Assert.That((Player.softCash, Noted.Count), Is.EqualTo((115, 2)));
    }

    [Test]
    public void A_covered_reward_is_given_before_its_dialog_shows_the_next()
    {
        Show(new Reward { softCash = 10 });
        Until(() => IsStepShown);
        Open(Dialog.League);
        // Opens the same dialog again while its first reward lies unclaimed under the league
        // dialog. The 10 coins must be booked at once, before the new content replaces them.
        Dialogs.OpenDialog(new(Dialog.RewardRemastered, new RewardVisualData(new Reward { softCash = 5 }, null, AdditionalViewType.None)));
        Assert.That(Waiting.softCash, Is.EqualTo(10));
        ClickThrough();
        Until(() => Dialogs.CurrentDialogName == Dialog.League);
        Dialogs.CloseCurrentDialog();
        Until(() => !Flight.InProgress);
        Assert.That((Dialogs.CurrentDialogName, Player.softCash + Waiting.softCash), Is.EqualTo((Dialog.None, 115)));
    }

    [Test]
    public void Closed_from_outside_the_reward_is_given_all_the_same()
    {
        Show(new Reward { softCash = 100, captains = [new CaptainData("captain_ann", 0)] });
        Until(() => IsStepShown);
        Dialogs.CloseCurrentDialog();
        // Nothing was claimed here. The captain is in the profile at once, and the coins wait in
        // the deferred reward for their flight.
        Assert.That((Waiting.softCash, Player.captains.Length, Dialogs.CurrentDialogName), Is.EqualTo((100, 1, Dialog.None)));
        Assert.That(Noted, Is.EqualTo(new[] { "closed" }));
    }

    [Test]
    public void What_was_bought_waits_for_the_next_lobby_and_its_ship_gets_one_place()
    {
        ProductRewardPresenter presenter = new(Add<RoutineRunner>());
        World.Services.Add(presenter);
        World.Scenes.Load(GameStart.Scenes + "LobbyScene");
        // Asked for right after the scene load, so the presenter has to hold the reward until the
        // new lobby can show it.
        presenter.ShowDefaultLogicReward(new Reward { ships = [new ShipData("brig") { id = "7" }] }, null);
        Until(() => IsStepShown);
        // Tuple members are evaluated from left to right: the screen is read while the reward is
        // still open, then the clicks run.
        Assert.That((Lobby.CurrentScreen, ClickThrough()), Is.EqualTo((LobbyScreen.Home, "Ship")));
        Until(() => Dialogs.CurrentDialogName == Dialog.None);
        Assert.That((Player.activeShip, Player.shipyard.Count(ship => ship == "7")), Is.EqualTo(("7", 1)));
    }

    [Test]
    public void Two_levels_in_a_row_give_both_their_rewards_once()
    {
        // Counts in the profile itself, so the body runs at levels 2 and 3. The second level
        // arrives while the dialog of the first is still open.
        for (Player.level = 2; Player.level <= 3; Player.level++)
        {
            UserProfile.levelUpReward += new Reward { softCash = 10 };
            UserProfile.isPlayerLevelUp = true;
            Lobby.CheckLevelUp();
            // The cleared flag shows that the lobby has taken over this level. Only then may the
            // next round set it again.
            Until(() => IsStepShown && !UserProfile.isPlayerLevelUp);
        }
        ClickThrough();
        Until(() => Dialogs is { CurrentDialogName: Dialog.None, IsAnyDialogsInStack: false });
        Assert.That(Player.softCash + Waiting.softCash, Is.EqualTo(120));
    }

    [Test]
    public void A_line_that_no_table_knows_costs_only_its_card()
    {
        Show(new Reward { craftDataTemplates = [new CraftDataTemplate("gone"), new CraftDataTemplate("gun")] });
        while (World.Log.Errors.Count == 0) World.Frame(0.02f);
        // Exactly one error may be logged, and it must name the unknown id. The known one still
        // gets its step.
        Assert.That(Game.TakeErrors().Single(), Does.Contain("gone"));
        Assert.That(ClickThrough(), Is.EqualTo("Equipment"));
    }

    [Test]
    public void A_new_level_shows_what_it_opens_but_does_not_give_it()
    {
        Player.level = 2;
        var data = new RewardVisualData(new Reward { hardCash = 5, captains = [new CaptainData("captain_ann", 0)] }, null, AdditionalViewType.None);
        // The lists are equipment, ships and captains. One captain is both given and unlocked but
        // appears once in the summary, and AllRewards holds only what the reward itself contained.
        data.SetupForLevelUp(new(["gun"], ["brig"], ["captain_ann", "captain_bob"]));
        Assert.That(data.NewItemsRewardSummary.items.Select(line => line.GetItemID),
            Is.EquivalentTo(new[] { "brig", "gun", "captain_ann", "captain_bob" }));
        var given = data.AllRewards;
        Assert.That((given.hardCash, given.ships.Length, given.craftDataTemplates.Length, given.captains.Single().templateId),
            Is.EqualTo((5, 0, 0, "captain_ann")));
    }

    [Test]
    public void What_a_new_level_gives_comes_before_what_is_for_sale()
    {
        var data = new RewardVisualData(new Reward { craftDataTemplates = [new CraftDataTemplate("long_gun")] }, null, AdditionalViewType.None);
        data.SetupForLevelUp(new(["gun"], ["brig"], []));
        Dialogs.OpenDialog(new(Dialog.RewardRemastered, data));
        Until(() => IsStepShown);
        // The given gun stands alone and without a price. The gun for sale follows in a step of
        // its own, although both are equipment.
        Assert.That((Panel.itemsCardsContainer.Children.Length, Panel.pricesText.Value), Is.EqualTo((1, "")));
        Panel.ClaimReward();
        Until(() => IsStepShown);
        Assert.That((Panel.itemsCardsContainer.Children.Length, Panel.pricesText.Value.Length > 0), Is.EqualTo((1, true)));
    }

    [Test]
    public void What_a_new_level_puts_up_for_sale_shows_its_price_as_long_as_its_card()
    {
        var data = new RewardVisualData(new Reward(), null, AdditionalViewType.None);
        data.SetupForLevelUp(new(["gun"], [], ["captain_ann"]));
        Dialogs.OpenDialog(new(Dialog.RewardRemastered, data));
        Until(() => IsStepShown);
        Assert.That(Panel.pricesText.Value, Does.Contain($"{CaptainTemplateList.Get("captain_ann").UnlockMedalPrice()}"));
        Panel.ClaimReward();
        // Also asks for the kind of step, since the button of the captain's step might still be
        // showing.
        Until(() => IsStepShown && Panel.CurrentStep == RewardDialogObject.StepType.Equipment);
        Assert.That(Panel.pricesText.Value, Does.Contain($"{ProfileData.GetEquipment("gun").costSoft}"));
        Panel.ClaimReward();
        Until(() => Dialogs.CurrentDialogName == Dialog.None);
        // A plain reward after the priced ones: a price text left standing from the last step
        // would show here.
        Show(new Reward { softCash = 1 });
        Until(() => IsStepShown);
        Assert.That(Panel.pricesText.Value, Is.Empty);
    }
}
