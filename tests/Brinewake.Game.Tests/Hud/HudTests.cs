/*
 * Checks what the player sees during a battle by driving BattleUI and the panels of single crew
 * members and guns directly, then reading the state of the scene objects that result. The tests
 * start from the battle that BattleTest provides, and those that need a certain crew or gun call
 * Begin with their own decks first. Changes are made through UI methods, battle events or hits;
 * where an effect needs time, the world is moved on before the check. Numbers and icons are
 * counted through Living, so that destroyed objects do not spoil the counts.
 */
namespace Brinewake.Game.Tests.Hud;

public class HudTests : BattleTest
{
    /// <summary>
    /// A child can be marked as destroyed and still be listed under its parent, so counting
    /// Children alone could include icons or numbers that are already gone.
    /// </summary>
    static SceneObject[] Living(SceneObject parent) => [.. parent.Children.ToArray().Where(child => !child.Destroyed)];

    [Test]
    public void A_pause_stops_the_battle_and_a_second_one_changes_nothing()
    {
        BattleUI.Instance.PauseGame(true);
        // The second call must not add up with the first: a single PauseGame(false) below has to
        // be enough to set the battle going again.
        BattleUI.Instance.PauseGame(true);
        var step = World.StepCount;
        // Frames go on during a pause, so it is StepCount, not the passing of frames, that shows
        // whether the battle stands still.
        for (var i = 0; i < 10; i++) World.Frame(0.1f);
        Assert.That(World.StepCount, Is.EqualTo(step));
        BattleUI.Instance.PauseGame(false);
        World.Frame(0.1f);
        Assert.That(World.StepCount, Is.GreaterThan(step));
    }

    [Test]
    public void The_back_key_pauses_and_goes_on_with_a_click()
    {
        var clicks = 0;
        World.Ui.Clicked += _ => clicks++;
        // The first press opens the menu and the second closes it, with one click sound each,
        // which makes two.
        foreach (var isPaused in new[] { true, false })
        {
            BattleUI.Instance.OnBackButtonPressed();
            Assert.That(BattleUI.Instance.battleSettingsDialog.IsActive, Is.EqualTo(isPaused));
        }
        Assert.That(clicks, Is.EqualTo(2));
        // With the pause button hidden the key must do nothing, so the count stays at two instead
        // of rising to three.
        BattleUI.Instance.pauseButton.Object.Active = false;
        BattleUI.Instance.OnBackButtonPressed();
        Assert.That(clicks, Is.EqualTo(2), "there is nothing to pause");
    }

    [Test]
    public void The_pause_menu_fades_where_it_was_open()
    {
        var menu = BattleUI.Instance.battleSettingsDialog.Object;
        BattleUI.Instance.PauseGame(true);
        World.Frame(0.02f);
        var open = menu.WorldPosition;
        BattleUI.Instance.PauseGame(false);
        // One short frame after closing, the menu must still be within one unit of its open
        // position. A menu that is moved away at once would fade where nobody sees it.
        World.Frame(0.02f);
        Assert.That(Vector3.Distance(menu.WorldPosition, open), Is.LessThan(1));
    }

    [TestCase(false), TestCase(true)]
    public void A_look_at_another_window_pauses_only_a_battle_that_runs(bool isOver)
    {
        // Surrender ends the battle before the focus is lost, so in that case the pause menu must
        // stay closed.
        if (isOver) BattleEventManager.SendEvent(BattleEvents.PlayerSurrender);
        BattleUI.Instance.OnFocus(false);
        Assert.That(BattleUI.Instance.battleSettingsDialog.IsActive, Is.EqualTo(!isOver));
    }

    [Test]
    public void The_lost_part_of_a_bar_stays_pale_for_a_while()
    {
        var bar = BattleUI.Instance.Object.Find<DoubleProgressBar>("myHealthBar")!;
        // The bar first gets time to settle at full, since the check below expects the pale part
        // to start from 1.
        Step(200);
        bar.SetNormalizedProgress(0.9f);
        bar.SetNormalizedProgress(0.4f);
        // Two quick losses, 1 to 0.9 to 0.4, move the value at once while the pale part stays at
        // 1, not at the 0.9 in between.
        Assert.That((bar.topSlider.Value, bar.topSlider.Preview), Is.EqualTo((0.4f, 1f)));
        // Setting the same value again and again must not restart the delay, or the pale part
        // would never come down to 0.4.
        for (var i = 0; i < 40; i++) bar.SetNormalizedProgress(0.4f);
        Advance(() => bar.topSlider.Preview <= 0.4f, 5);
    }

    /// <summary>The next ship of an armada may have as many sailors left as the last one.</summary>
    [Test]
    public void The_crew_bar_shows_the_crew_of_the_next_ship()
    {
        BattleUI.Instance.SetEnemyCrewHeath(1, 3, 5);
        // Only the maximum changes here, from 5 to 8, while the 3 stays. A bar that redraws just
        // when the number of sailors changes would still say 3/5.
        BattleUI.Instance.SetEnemyCrewHeath(1, 3, 8);
        Assert.That(BattleUI.Instance.enemyCrewHealthBar.valueText!.Value, Is.EqualTo("3/8"));
    }

    [Test]
    public void An_icon_stays_as_long_as_somebody_wants_it()
    {
        var panel = Mine.Crew[0].Model!.UIPanel!;
        // Icons from the start of the battle would upset the counts below.
        panel.RemoveAllStateIcons();
        panel.AddStateIcon(ItemStateIcons.Icon.Fire);
        // Two requests for the same icon show it once but count twice: the first removal leaves it
        // in place, and only the second takes it away.
        panel.AddStateIcon(ItemStateIcons.Icon.Fire);
        panel.RemoveStateIcon(ItemStateIcons.Icon.Fire);
        Assert.That(Living(panel.stateIconContainer).Length, Is.EqualTo(1));
        panel.RemoveStateIcon(ItemStateIcons.Icon.Fire);
        Step();
        Assert.That(Living(panel.stateIconContainer).Length, Is.Zero);
    }

    [TestCase(1920), TestCase(3840)]
    public void Bars_stand_over_their_sailor_in_any_window(int width)
    {
        // The height stays the same while the width doubles, so a panel placed with a scale taken
        // from one fixed window shape would drift sideways.
        World.Ui.Screen = new(width, 1080);
        Step();
        var sailor = Mine.Crew[0].Model!;
        Assert.That(sailor.UIPanel!.Rect.Corners.Centre.X, Is.EqualTo(CameraManager.Instance.cam.ToScreen(sailor.UIPosition).X).Within(1));
    }

    [TestCase("", 0), TestCase(",0-4-weapon_iron_cannon-1", 1)]
    public void A_gun_without_crew_says_so_until_the_ships_meet(string secondGun, int signs)
    {
        // The second case adds a cannon to the usual deck, and that one more gun than the crew
        // serves brings exactly one sign.
        Begin(Gunners + secondGun, Gunners);
        Step(60);
        Assert.That(Signs(), Is.EqualTo(signs));
        BattleEventManager.SendEvent(BattleEvents.BoardingStarted);
        Step(2);
        Assert.That(Signs(), Is.Zero);

        // Counts the icons of whatever kind on the player's guns, so the expected zero also means
        // that no other icon is shown there.
        static int Signs() => Mine.Weapons.Sum(gun => Living(gun.Model!.UIPanel!.stateIconContainer).Length);
    }

    /// <summary>A hit that is heavy for a sloop is one of many for the largest ships.</summary>
    [TestCase(5, 0, false), TestCase(30, 0, true), TestCase(30, 8000, false)]
    public void Heavy_hits_rise_as_numbers(float damage, int moreHull, bool shown)
    {
        // What counts as heavy depends on the health of the ship: 30 is shown on the plain hull
        // but not with 8000 more, and 5 is too little even without them.
        Theirs.IncreaseHealth(new(moreHull.ToString()));
        // Numbers left from earlier hits are switched off, because RisenNumbers takes just the
        // active ones.
        foreach (var old in RisenNumbers()) old.Object.Active = false;
        Hit(Theirs.Crew[0], damage);
        Assert.That(RisenNumbers().Select(number => number.value.Value), Is.EqualTo(shown ? new[] { "30" } : []));
    }

    [Test]
    public void Misses_do_not_cover_each_other()
    {
        Begin("0-1-crew_deckhand-0,0-2-crew_deckhand-0,1-4-crew_deckhand-0", Gunners);
        // The second sailor now shares a node with the first while the third stands elsewhere. Of
        // the two in one place only the first shows the miss, hence true, false, true.
        Rules.graph.TeleportCrewToNode(Mine.Crew[1].CrewNode, Mine.Crew[0].CrewNode.CurrentNode);
        Step();
        var panels = Mine.Crew.ConvertAll(sailor => sailor.Model!.UIPanel!);
        foreach (var panel in panels) panel.ShowMissIndicator();
        Assert.That(panels.Select(panel => panel.missIndicator.Active), Is.EqualTo(new[] { true, false, true }));
    }

    /// <summary>
    /// Reads the numbers on display from the children of the DamageNumbers object. A number that is
    /// switched off but not destroyed does not count, which lets tests clear the display by setting
    /// Active to false.
    /// </summary>
    DamageIndicator[] RisenNumbers()
    {
        var numbers = BattleUI.Instance.Object.Find<DamageNumbers>()!;
        return [.. Living(numbers.Object).Where(number => number.Active).Select(number => number.Get<DamageIndicator>()!)];
    }

    [Test]
    public void A_volley_is_one_number_for_each_ship()
    {
        foreach (var old in RisenNumbers()) old.Object.Active = false;
        // Hits that follow closely are added up per ship: 3 times 20 makes 60 for theirs and 3
        // times 15 makes 45 for mine. The order of the two numbers does not matter.
        for (var hit = 0; hit < 3; hit++)
        {
            Hit(Theirs.Crew[0], 20);
            Hit(Mine.Crew[0], 15);
            Step(3);
        }
        Assert.That(RisenNumbers().Select(number => number.value.Value), Is.EquivalentTo(new[] { "60", "45" }));
    }

    [Test]
    public void Later_numbers_do_not_cover_earlier_ones()
    {
        Begin(Gunners, "0-1-crew_deckhand-0,0-2-crew_deckhand-0,0-3-crew_deckhand-0,1-2-crew_deckhand-0");
        foreach (var old in RisenNumbers()) old.Object.Active = false;
        for (var volley = 0; volley < 3; volley++)
        {
            // The pause is long enough for a volley to get numbers of its own, yet short enough
            // that more than one is still in sight at the end, which the check on the length makes
            // sure of.
            Step(27);
            foreach (var sailor in Theirs.Crew) Hit(sailor, 15);
        }
        Step(12);
        var risen = RisenNumbers().OrderBy(number => number.GetBottomPosition()).ToArray();
        Assert.That(risen, Has.Length.GreaterThan(1));
        // Compares each number with all that lie lower. A pair passes if it overlaps by less than
        // 6 units in height, or if it stands side by side: with widths of 40 and 40, offsets more
        // than 37 apart will do.
        foreach (var (place, upper) in risen.Index())
            foreach (var lower in risen.Take(place))
                Assert.That(upper.GetBottomPosition() - lower.GetTopPosition() > -6
                    || MathF.Abs(upper.Rect.Offset.X - lower.Rect.Offset.X) > (upper.Rect.Size.X + lower.Rect.Size.X) / 2 - 3);
    }

    [Test]
    public void Between_the_battles_of_a_row_a_short_verdict_is_enough()
    {
        // Both settings have to be made before the events are sent, since the events bring up the
        // panel.
        BattleLogic.Instance.IsExitDelayed = true;
        UserProfile.battleParameters!.showResultScreen = false;
        var panel = BattleUI.Instance.battleEndPanel;
        // The false stands for a defeat, so the header for losing and two hints are expected
        // below.
        BattleEventManager.SendEvent(BattleEvents.BattleEnded, false);
        BattleEventManager.SendEvent(BattleEvents.BattleEndDataReceived, new BattleEndParams(null, EndGameType.Boarding, [], 0, 0));
        Step();
        Assert.That((panel.battleLoseHeader.InUse, panel.battleWinHeader.InUse, Living(panel.defeatHintsHolder).Count(hint => hint.InUse)),
            Is.EqualTo((true, false, 2)));
        // Nobody presses anything: the panel has to close by itself and take its hints with it.
        Advance(() => !panel.Object.Active, 5);
        Assert.That(Living(panel.defeatHintsHolder), Is.Empty);
    }

    [Test]
    public void Opponents_of_the_campaign_are_shown_larger_and_keep_their_hats()
    {
        UserProfile.currentBattleType = BattleType.Campaign;
        BattleUI.Instance.UpdatePortraits();
        var (own, enemy) = (BattleUI.Instance.playerPortrait.Rect.Corners.Bounds, BattleUI.Instance.enemyPortrait.Rect.Corners.Bounds);
        var height = own.High.Y - own.Low.Y;
        Assert.That((enemy.High.Y - enemy.Low.Y) / height, Is.EqualTo(1.4f).Within(0.01f));
        // If the own portrait is 100 high, the enemy's is 140 and may reach at most 10 above it.
        // The rest of the growth must therefore go downwards, or the frame would cut off the hat.
        Assert.That((enemy.High.Y - own.High.Y) / height, Is.InRange(0, 0.1f), "what the frame cuts off above");
    }
}
