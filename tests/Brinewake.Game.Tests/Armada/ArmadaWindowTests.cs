/*
 * Plays armadas through the home screen's map and the dialog that lines up the ships, against a
 * service whose data is read as Record. Prepare gives the player four known ships and Unlock waits
 * until the map is full, so a test starts with opponents present. EndBattle decides one battle and
 * must be called once for each battle of an armada, in order; ComeHome then leads back to the
 * lobby and compares both sides. The last tests send global events to check the messages shown
 * after a defeat.
 */
namespace Brinewake.Game.Tests.Armada;

/// <summary>
/// Armadas as the player sees them, with real battles whose result the test decides. After every step the rules service must have the same data.
/// </summary>
public class ArmadaWindowTests : FleetScreensTest
{
    protected override int FirstWins => 12;

    /// <summary>
    /// Replaces the player's ships by four from start builds. The tests refer to them by their
    /// places in the shipyard, so the order of the builds matters.
    /// </summary>
    protected override void Prepare(ServerProfileData player)
    {
        StoreNoShipsForOthers();
        (player.level, player.skirmishPredefinedEnemiesCompleted) = (14, FirstWins);
        player.ships = [];
        player.shipyard = [];
        player.equipmentMap.Clear();
        foreach (var build in new[] { "start_brig_swordfish", "start_brig_hornet", "start_brig_tern", "start_sloop_puffin" })
            ServerSimulator.AddShipToProfile(build, player);
        player.activeShip = player.shipyard[0];
    }

    /// <summary>There is no server here.</summary>
    static void StoreNoShipsForOthers()
    {
        // The rows are read again before they are changed. The highest possible minimum of power
        // then keeps these ships from being picked for others.
        TestTable.ReadAgain<ShipTemplateList>();
        foreach (var ship in ShipTemplateList.Iterator) ship.mmMinPower = float.MaxValue;
    }

    HomeArmadaWindow Map => ((HomeScreen)Lobby.GetCurrentScreen()!).ArmadaWindow!;
    ArmadaPrepareDialog Line => (ArmadaPrepareDialog)Dialogs.CurrentDialog!;
    static ArmadaDataManager Armada => UserProfile.ArmadaManager!;

    [SetUp]
    public void Unlock()
    {
        (Profile.level, Record.level) = (14, 14);
        // The highest index leaves no tutorial step ahead. It is set on both sides, as are the
        // levels, so that they do not differ.
        Profile.tutorialSequenceIndex = Record.tutorialSequenceIndex = int.MaxValue;
        // Opponents arrive over several requests, and a test that began earlier would find a
        // half-empty map.
        Until(() => Profile.armada.armadaClientEnemyBuilds.Count == GameParameters.ArmadaTotalFights);
        Wait();
    }

    void Click(Component thing) => Click(thing.Object);

    /// <summary>
    /// The ids are joined in their order, so the same opponents in another order fail as well.
    /// </summary>
    static void AssertBothAgree() =>
        Assert.That((Profile.armadaAvailableFights, Profile.armadaAvailableFightsAddedLastTime, Profile.armada.findEnemyStartTime, Profile.armadaNextPredefinedEnemyIndex,
            string.Join(' ', Profile.armada.armadaClientEnemyBuilds.Select(enemy => enemy.profile!.internalSkirmishId))),
            Is.EqualTo((Record.armadaAvailableFights, Record.armadaAvailableFightsAddedLastTime, Record.armada.findEnemyStartTime, Record.armadaNextPredefinedEnemyIndex,
            string.Join(' ', Record.armada.enemies.Select(enemy => enemy.data!.uid)))));

    /// <summary>Sinks one of the two ships. The next battle then starts by itself.</summary>
    void EndBattle(bool isVictory)
    {
        // Taken before the battle, as both values move on with its result. For the last wait the
        // index of the player's ship must equal the number of ships lost so far.
        var (own, enemy) = (Armada.SelectedPlayerShipIndex, Armada.EnemyShipsDestroyed);
        // The instance of the last battle may still be there, so the ids of both ships must fit
        // this one and neither may be destroyed.
        Until(() => BattleLogic.DoesInstanceExist() && BattleLogic.Instance is { Rules: not null, MyShip: { } mine, EnemyShip: { } theirs }
            && mine.Data.id == Armada.ShipsId[own] && theirs.Data.id == $"mm_{enemy}" && !mine.IsDestroyed && !theirs.IsDestroyed);
        var started = false;
        BattleEventManager.Subscribe(BattleEvents.BattleStarted, _ => started = true);
        Until(() => started);
        // One blow of a million points sinks the ship whatever her health, so the result does not
        // depend on how the battle goes.
        DamageManager.PerformeAttack(new ShipFixedDamageAttack
        {
            damage = 1e6f,
            damageType = DamageType.Fire,
            targetShip = isVictory ? BattleLogic.Instance.EnemyShip : BattleLogic.Instance.MyShip,
        });
        // Exactly one side loses a ship, so the sum of losses rises by one. With one own loss and
        // one enemy sunk it waits for more than 2, or for the end of the armada.
        Until(() => Armada.IsEnded || Armada.EnemyShipsDestroyed + Armada.OwnShipsLost > own + enemy);
    }

    void ComeHome()
    {
        Until(() =>
        {
            // Until the lobby exists again, Enter is pressed in each round to get past the screens
            // that follow the battle.
            if (!LobbyUI.DoesInstanceExist()) World.Ui.Type(Key.Enter);
            return LobbyUI.DoesInstanceExist() && Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.Home };
        });
        // Rewards are paid out with a delay, and comparing the sides before that could find them
        // apart.
        Until(() => UserProfile.DeferredRecourcesReward.IsEmpty && Profile.armada.armadaClientEnemyBuilds.Count > 0);
        Wait();
        AssertBothAgree();
    }

    [Test]
    public void The_first_fleet_is_beaten_and_the_next_one_wins()
    {
        Map.ChangeHomeScreenMode();
        Wait();
        Click(Map.startFightButtonActive);
        Assert.That((UserProfile.ArmadaManager, Map.ChoosedEnemyId), Is.EqualTo(((ArmadaDataManager?)null, Record.armada.enemies[0].data!.uid)),
            "the first press only chooses");
        Click(Map.startFightButtonActive);
        // Three enemies sink for one lost ship, which wins the armada, uses one of three fights
        // and moves the index of prepared opponents to 2.
        foreach (var isVictory in new[] { true, false, true, true }) EndBattle(isVictory);
        ComeHome();
        Assert.That((Map.isArmadaModeEnabled, Record.armadaNextPredefinedEnemyIndex, Profile.armada.rating, Record.armadaAvailableFights),
            Is.EqualTo((true, 2, Record.armada.rating, 2)));
        Assert.That(Record.armada.rating, Is.Positive);
        Click(Map.findNewEnemyButton);
        Assert.That(Profile.armada.armadaClientEnemyBuilds.Select(enemy => enemy.profile!.name).Distinct().Count(), Is.EqualTo(3),
            "nobody waits there twice");
        AssertBothAgree();

        // As before, the first press chooses an opponent and the second sets sail.
        Click(Map.startFightButtonActive);
        Click(Map.startFightButtonActive);
        foreach (var isVictory in new[] { false, false, false }) EndBattle(isVictory);
        ComeHome();
        // A defeat takes a fight as well, from 2 to 1, but leaves the index at 2.
        Assert.That((Record.armadaNextPredefinedEnemyIndex, Record.armadaAvailableFights, Profile.activeShip), Is.EqualTo((2, 1, Record.activeShip)));
        Assert.That(Map.ratingCounterText.Value, Is.EqualTo($"{Record.armada.rating}"));
    }

    [Test]
    public void The_line_of_battle_is_kept_and_sails_when_a_fight_is_bought()
    {
        (Profile.armadaAvailableFights, Record.armadaAvailableFights) = (0, 0);
        (Profile.armadaAvailableFightsAddedLastTime, Record.armadaAvailableFightsAddedLastTime) = (Utils.GetCurrentTime(), Utils.GetCurrentTime());
        OpenLine();
        // There are seven slots and four of them are locked, so three ships can sail.
        Assert.That((Line.startFightButtonActive.Object.Active, Line.toFightShipsHintText.Active, Line.Slots.Count(slot => slot.IsLocked)),
            Is.EqualTo((false, true, 4)));
        // Skips the first ship, which is needed later, and the cards without a ship. The cards are
        // copied to an array so that the clicks cannot disturb the loop.
        foreach (var card in Line.shipyardPanel.SlotsButtons.Skip(1).Where(card => card.ShipId.Length > 0).ToArray()) Click(card);
        var order = Line.Slots.Select(slot => slot.ShipId).ToArray();
        Assert.That(order, Is.EqualTo(new[] { Profile.shipyard[1], Profile.shipyard[2], Profile.shipyard[3], "", "", "", "" }));
        // A click on a filled slot empties it, and the next ship chosen takes the free place. The
        // first slot changes and the others keep their ships.
        Click(Line.Slots[0]);
        Click(Line.shipyardPanel.SlotsButtons[0]);
        order[0] = Profile.shipyard[0]!;

        Dialogs.CloseCurrentDialog();
        Wait();
        OpenLine();
        Assert.That(Line.Slots.Select(slot => slot.ShipId), Is.EqualTo(order));
        var gems = Record.hardCash;
        // Without a fight left the button shows a hint instead of setting sail. The hint's button
        // buys one fight for 10 gems, and the next press of the start button uses it.
        Click(Line.startFightButtonActive);
        Assert.That(UserProfile.ArmadaManager, Is.Null);
        Click(World.Root.Find<PopupHintWindow>()!.ContextButton);
        Assert.That((gems - Record.hardCash, Profile.hardCash - Record.hardCash, Profile.armadaAvailableFights, Record.armadaAvailableFights),
            Is.EqualTo((10, 0, 1, 1)));
        Click(Line.startFightButtonActive);
        EndBattle(true);
        Assert.That((Armada.ShipsId, Record.armadaAvailableFights), Is.EqualTo((order[..3], 0)));
    }

    [Test]
    public void Ships_that_can_take_the_chosen_amulet_are_marked()
    {
        const string Amulet = "amulet_powder_horn";
        // Two pieces: one goes to the first ship and one stays to be used. The first ship cannot
        // take a second of the same kind, so the other one in the line is marked.
        Profile.amuletsStorage.AddAmulet(Amulet, 2);
        OpenLine();
        foreach (var card in Line.shipyardPanel.SlotsButtons.Where(card => card.ShipId.Length > 0).Take(2).ToArray()) Click(card);
        Profile.amuletsStorage.ApplyAmuletOnShip(Profile.shipyard[0]!, Amulet, AmuletStorageType.Default);
        Line.OpenAmuletsShop();
        Until(() => Dialogs.CurrentDialog is AmuletShop { IsOpened: true });
        Click(Dialogs.CurrentDialog!.Object.FindAll<AmuletCard>().Single(card => card.TemplateId == Amulet).useButton);
        Until(() => Dialogs.CurrentDialog is ArmadaPrepareDialog { IsOpened: true });
        Wait();
        Assert.That(Line.Slots.Where(slot => slot.selectContainer.Active).Select(slot => slot.ShipId), Is.EqualTo(new[] { Profile.shipyard[1] }));
    }

    /// <summary>The window waits for the player's return and still has her in its line.</summary>
    [Test]
    public void A_ship_that_has_been_replaced_leaves_the_line()
    {
        OpenLine();
        foreach (var card in Line.shipyardPanel.SlotsButtons.Where(card => card.ShipId.Length > 0).Take(2).ToArray()) Click(card);
        // Opens the first place of the shipyard, where the purchase then replaces a ship that
        // stands in the line.
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(0), LobbyScreen.Ship);
        ServerConnection.BuyShip("ship_sloop_wren", 0, null);
        Wait();
        Lobby.OpenPreviousScreen();
        Until(() => Dialogs.CurrentDialog is ArmadaPrepareDialog { IsOpened: true });
        Wait();
        // The slot of the replaced ship becomes empty, and the second ship does not move up.
        Assert.That(Line.Slots.Take(3).Select(slot => slot.ShipId), Is.EqualTo(new[] { "", Profile.shipyard[1], "" }));
    }

    [Test]
    public void Escape_leads_from_the_chart_into_the_harbour()
    {
        Map.ChangeHomeScreenMode();
        GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        // The press is used up by leaving the map and must not also ask to close the game.
        Assert.That((Map.isArmadaModeEnabled, Lobby.AplicationCloseRequested), Is.EqualTo((false, false)));
    }

    [Test]
    public void A_rival_whose_time_ends_while_the_computer_sleeps_is_gone_afterwards()
    {
        var rival = Profile.armada.armadaClientEnemyBuilds[0];
        rival.endTime = Record.armada.enemies[0].endTime = Utils.GetCurrentTime() + Utils.SECONDS_IN_HOUR;
        World.Root.Find<ArmadaEnemyService>()!.StartTimers();
        Game.Seconds(1);
        // Moves the clock straight to the end time instead of playing an hour of frames, so the
        // timer must notice the jump.
        Utils.UpdateTimeDiff(rival.endTime);
        Until(() => !Profile.armada.armadaClientEnemyBuilds.Contains(rival));
    }

    [Test]
    public void Who_closed_the_game_is_told_of_the_defeat_and_paid_for_what_he_sank()
    {
        (Record.armada.leftReward, Profile.armada.hasLeftReward) = (new() { softCash = 60 }, true);
        // The instance is not kept: it is the event in the next line that sets it to work, so it
        // has to exist before that.
        _ = new LeftArmadaInformationProvider(new()) { dialogController = Dialogs };
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        Until(() => Dialogs.IsQuestionOpen);
        Dialogs.Question!.OnContextButtonPressed();
        Until(() => Dialogs.CurrentDialogName == Dialog.RewardRemastered);
        // The reward window may need several presses, so Enter is repeated until no dialog is
        // left.
        Until(() =>
        {
            World.Ui.Type(Key.Enter);
            return Dialogs.CurrentDialogName == Dialog.None;
        });
        Game.Seconds(4);
        // The 60 that were left come on top of 50000, once on each side.
        Assert.That((Profile.softCash, Record.softCash), Is.EqualTo((50060, 50060)));
    }

    [Test]
    public void Other_news_follows_a_defeat_without_a_reward()
    {
        (Record.armada.leftReward, Profile.armada.hasLeftReward, Profile.lastNewsVersionShown) = (new(), true, 0);
        // Both providers share one controller, so the patch notes have to wait for the message
        // about the defeat. As its reward is empty, no reward window comes between them.
        var news = new InformationController();
        _ = new LeftArmadaInformationProvider(news) { dialogController = Dialogs };
        _ = new PatchNotesInformationProvider(news) { dialogController = Dialogs };
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        Until(() => Dialogs.IsQuestionOpen);
        Dialogs.Question!.OnContextButtonPressed();
        Until(() => Dialogs.CurrentDialogName == Dialog.AnnouncementPatchNotes);
    }

    /// <summary>
    /// Can be called again after the dialog was closed, which shows whether the line has been kept.
    /// </summary>
    void OpenLine()
    {
        Dialogs.OpenDialog(new(Dialog.ArmadaPrepare));
        Until(() => Dialogs.CurrentDialog is ArmadaPrepareDialog { IsOpened: true });
        Wait();
    }
}
