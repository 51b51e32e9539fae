/*
 * Tests what the campaign map shows and allows for a given progress and ship: the golden way after
 * a victory, the button that leads on, the limits on small ships, and how dialogs and tutorial
 * blocks affect the start of a battle. A test opens the map through OpenMap, which already lets a
 * second pass, then lets more time run and looks at the active objects and at the buttons a hand
 * could reach. MapMemory and UserProfile are static, so what a test sets there before OpenMap is
 * what the map finds.
 */
namespace Brinewake.Game.Tests.Campaign;

public class MapTests : CampaignTest
{
    Engine.Space.Line Way => World.Root.Find<RegionData>()!.completedLine;
    int OpenStages => World.Root.FindAll<CampaignAbstractButton>().Count(marker => marker.button.Object.Active);

    /// <summary>The player may leave the map before the animation has ended, or lose another battle first.</summary>
    [TestCase(false, false), TestCase(true, false), TestCase(false, true)]
    public void A_victory_turns_the_way_gold_and_opens_the_next_stage(bool leaves, bool hasLostSince)
    {
        // Must be set before the map opens, because opening it uses the flag up: it is already
        // false in the first check.
        MapMemory.IsVictoryUnseen = true;
        if (hasLostSince)
        {
            // A later defeat becomes the last battle and enters the statistics, but must not hide
            // the victory that has not been shown yet.
            UserProfile.lastCampaignBattleTemplateId = "camp_1_1_2";
            UserProfile.localData.campaignStatistics.Add(new() { enemy = "camp_1_1_2", attempts = 1 });
        }
        OpenMap(1, 1, 2);
        // One second after loading, the way still has its 10 old points and no stage can be
        // chosen.
        Assert.That((OpenStages, Way.Points.Count, MapMemory.IsVictoryUnseen), Is.EqualTo((0, 10, false)), "first the old one is ticked off");
        if (leaves) Open();
        // Stops at the first frame in which the way has its 20 points, since Shown is below 1 only
        // while the new part grows. The limit of 300 frames keeps a way that never grows from
        // hanging the test.
        for (var frame = 0; Way.Points.Count < 20 && frame < 300; frame++) Game.Frames(1);
        Assert.That(Way.Shown < 1, Is.EqualTo(!leaves), "who stays sees it grow from the start, who comes back finds it whole");
        Game.Seconds(5);
        Assert.That((OpenStages, Way.Points.Count, Way.Shown), Is.EqualTo((1, 20, 1f)));
    }

    /// <summary>
    /// At the fort, region 3 of map 1, the panel still names region 2 before it. Map 4 does not
    /// exist, so the last region of map 3 is shown.
    /// </summary>
    [TestCase(1, 3, 0, "region_name_1_2", "fightSuperBossButton", Description = "the lord of the fort behind it")]
    [TestCase(4, 0, 0, "region_name_3_2", "changeRegionButton", Description = "all is free")]
    [TestCase(1, 0, 0, "region_name_1_0", "fightButton")]
    public void The_map_shows_where_to_go_on(int map, int region, int waypoint, string name, string button)
    {
        OpenMap(map, region, waypoint);
        var shown = new[] { "fightSuperBossButton", "changeRegionButton", "fightButton" }.Where(CanPress);
        // The names are joined, so a second reachable button fails the test just as a missing one
        // does.
        Assert.That((World.Root.Find<TopDataPanel>()!.GetPanelNameKey(), string.Join(" ", shown)), Is.EqualTo((name, button)));
    }

    [Test]
    public void Small_ships_stay_out_of_larger_waters()
    {
        OpenMap(2, 0, 0, "ship_sloop_gull");
        Game.Seconds(2);
        Assert.That((Screen.customRestrictionPanel.Active, CanPress("fightButton")), Is.EqualTo((true, false)));
        Game.Hand.Click(Game.Hand.Reach("button")!);
        Game.Seconds(1);
        // The click must explain itself with a message and leave the player on the map.
        Assert.That((LobbyUI.Instance.CurrentScreen, World.Root.Find<PopupFadeMessage>()!.Object.Active), Is.EqualTo((LobbyScreen.Campaign, true)));
    }

    /// <summary>It opens again at home, for example the list of tasks whose button led here.</summary>
    [Test]
    public void A_dialog_that_waits_for_home_does_not_stop_the_next_battle()
    {
        OpenMap(1, 0, 0);
        var dialogs = LobbyUI.Instance.DialogController;
        dialogs.OpenDialog(new(Dialog.DailyTasks));
        Game.Seconds(1);
        dialogs.HideCurrentDialog();
        Game.Seconds(1);
        Game.Click("fightButton");
        Game.Seconds(1);
        Assert.That(LobbyUI.Instance.CurrentScreen, Is.EqualTo(LobbyScreen.CampaignBriefing));
    }

    [TestCase(2, Description = "somebody waits here"), TestCase(4, Description = "all is free")]
    public void Whoever_may_not_fight_here_can_go_elsewhere(int map)
    {
        OpenMap(map, 0, 0, "ship_sloop_gull");
        Game.Seconds(2);
        Assert.That((Screen.customRestrictionPanel.Active, CanPress("allRegionsButton")), Is.EqualTo((true, true)));
    }

    [Test]
    public void The_chart_of_all_regions_can_be_opened_again()
    {
        OpenMap(1, 0, 0);
        // The second round shows that closing the chart with Escape leaves it fit to be opened
        // again.
        for (var time = 0; time < 2; time++)
        {
            Game.Seconds(1);
            LobbyUI.Instance.OpenCampaignList();
            Game.Seconds(1);
            Assert.That(LobbyUI.Instance.DialogController.CurrentDialog is RegionsList { IsOpened: true, contentContainer.Active: true });
            World.Ui.Type(Key.Escape);
        }
    }

    [TestCase(TutorialBlock.BlockType.Fade, false), TestCase(TutorialBlock.BlockType.Animation, true)]
    public void A_battle_waits_for_the_tutorial(TutorialBlock.BlockType block, bool isRemembered)
    {
        OpenMap(1, 0, 0);
        TutorialBlock.AddBlock(block);
        // Either block refuses the battle, but only Animation remembers it. The remembered battle
        // starts inside RemoveBlock, as its id is read without a frame in between, so mmProfile
        // has to be set before that call.
        Assert.That(Screen.StartBattle("camp_1_0_0"), Is.False);
        UserProfile.mmProfile = UserProfile.Instance;
        TutorialBlock.RemoveBlock(block);
        Assert.That(UserProfile.lastCampaignBattleTemplateId, Is.EqualTo(isRemembered ? "camp_1_0_0" : ""));
    }
}
