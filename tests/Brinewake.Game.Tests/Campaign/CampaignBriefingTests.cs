/*
 * Checks the briefing before a campaign battle: the enemy's greeting, the promised rewards and the
 * tests a ship must pass before she may sail. A test opens the map at a given place, reaches the
 * briefing by button or directly, and waits for the animations before it reads the screen or
 * presses on. Where the ship is turned away, the next lobby screen shows the reason.
 */
namespace Brinewake.Game.Tests.Campaign;

public class CampaignBriefingTests : CampaignTest
{
    /// <summary>
    /// The cast holds only while the briefing is the current screen, so read this after it has
    /// opened.
    /// </summary>
    static CampaignBriefingScreen Briefing => (CampaignBriefingScreen)LobbyUI.Instance.GetCurrentScreen()!;

    [TestCase(false, ""), TestCase(true, "dialog_text_campaign_1_2_boss_1")]
    public void Whoever_has_fought_the_player_before_greets_him(bool hasFought, string greeting)
    {
        OpenMap(1, 2, 3);
        // The id matches the place opened above, and the meeting must be recorded before the
        // briefing looks for it.
        if (hasFought) UserProfile.AddEnemyToStatistic("camp_1_2_3");
        Game.Seconds(2);
        Game.Click("fightButton");
        Game.Seconds(2);
        Assert.That((Briefing.greetingText.GetTextId(), Briefing.greeting.Alpha), Is.EqualTo((greeting, hasFought ? 1f : 0f)));
        // The greeting has faded by now and no longer covers the start button.
        Game.Seconds(4);
        Assert.That((Briefing.greeting.Alpha, CanPress("startBattleButton")), Is.EqualTo((0f, true)));
    }

    /// <summary>She may have been upgraded, or have lost her crew, since the lobby was opened.</summary>
    [Test]
    public void The_ship_is_judged_by_her_present_state()
    {
        OpenMap(1, 2, 3);
        Game.Seconds(2);
        Game.Click("fightButton");
        Game.Seconds(2);
        // The crew is removed while the briefing is already open, so the start button has to look
        // at the ship again and send the player to the equipment.
        UserProfile.Instance.GetCurrentShip()!.ClearEquipment();
        Game.Click("startBattleButton");
        Game.Seconds(2);
        Assert.That(LobbyUI.Instance.CurrentScreen, Is.EqualTo(LobbyScreen.Equipment));
    }

    [Test]
    public void The_whole_reward_is_promised()
    {
        OpenMap(1, 0, 2);
        LobbyUI.Instance.OpenCampaignBriefing(true, "camp_1_0_2");
        Game.Seconds(3);
        Assert.That(Briefing.rewardPanel.Object.FindAll<RewardCard>().Select(card => card.rewardType), Does.Contain(RewardItemType.BattlePassPoints));
    }

    [Test]
    public void A_captain_ahead_tells_what_he_guards()
    {
        OpenMap(1, 2, 0);
        var captain = World.Root.FindAll<CampaignBossButton>().Last();
        Assert.That(captain.details.Active, Is.False);
        // The details stay hidden until the pointer enters the button, and then show three reward
        // cards.
        captain.OnEnter(World.Ui.Pointer);
        Assert.That((captain.details.Active, captain.guardedReward.Object.FindAll<RewardCard>().Count()), Is.EqualTo((true, 3)));
    }

    [Test]
    public void A_ship_too_small_for_these_waters_is_exchanged_first()
    {
        OpenMap(2, 3, 0, "ship_sloop_wren");
        LobbyUI.Instance.OpenCampaignBriefing(true, "camp_2_3_0");
        Game.Seconds(3);
        Game.Click("startBattleButton");
        Game.Seconds(2);
        // A ship of the wrong size leads to the choice of ships, not to the equipment as an empty
        // deck does.
        Assert.That(LobbyUI.Instance.CurrentScreen, Is.EqualTo(LobbyScreen.Ship));
    }
}
