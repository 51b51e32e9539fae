/*
 * Checks when the mission notifier may show its panel and when it has to hold a banner back. A
 * test sends AddMissionNotification with a mission id from Tables, lets the game run for some
 * seconds or until a condition holds, and then reads whether notificationPanel is active. Coins,
 * the loading curtain and a reward dialog each delay a banner, and the tests compare the player's
 * purse or the dialog's state at the same moment.
 */
namespace Brinewake.Game.Tests.Missions;

public class BannerTests : RewardTest
{
    /// <summary>
    /// Adds to the tables of the base class. The ids have to fit together: "earn" counts through
    /// acquire_currency and is narrowed to soft currency by currency_type, and the tests send these
    /// mission ids by name.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        .. base.Tables,
        ("MissionBaseConditionTemplateList", """{"id": "acquire_currency", "type": "currency"}, {"id": "win_battle", "type": "battle"}"""),
        ("MissionConditionTemplateList", """
            {"id":"currency_type","base_types":"currency","has_arg":"true","arg_localization_prefix":"task_currency_type_"},
            {"id":"campaign_enemy_type","base_types":"battle","has_arg":"true","arg_localization_prefix":"task_campaign_enemy_type_"}
            """),
        ("MissionTemplateList", """
            {"id": "win", "base": "win_battle", "base_arg": "1", "target_screen": "skirmish", "reward": "level_reward"},
            {"id": "beat_captain", "base": "win_battle", "base_arg": "1", "conditions": "campaign_enemy_type", "conditions_args": "boss", "target_screen": "skirmish", "reward": "level_reward"},
            {"id": "earn", "base": "acquire_currency", "base_arg": "1", "conditions": "currency_type", "conditions_args": "soft", "target_screen": "skirmish", "reward": "level_reward"}
            """),
    ];

    MissionsNotifier Notifier => World.Root.Find<MissionsNotifier>()!;

    [Test]
    public void A_banner_for_coins_waits_until_the_coins_have_landed()
    {
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "earn");
        Game.Seconds(1);
        Assert.That(Notifier.notificationPanel.Active, Is.False);
        Handler.HandleInstantWithPartsReward(new Reward { softCash = 10 });
        Until(() => Notifier.notificationPanel.Active);
        // Read in the frame in which the panel appears: the purse already holds 100 + 10 coins and
        // nothing is flying any more.
        Assert.That((Player.softCash, Flight.InProgress), Is.EqualTo((110, false)));
    }

    [Test]
    public void Banners_and_coins_wait_until_the_curtain_has_lifted()
    {
        var curtain = World.Root.Find<LoadingCurtain>()!;
        curtain.Enable();
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "win");
        Handler.HandleInstantWithPartsReward(new Reward { softCash = 10 });
        Game.Seconds(3);
        Assert.That((Notifier.notificationPanel.Active, Player.softCash), Is.EqualTo((false, 100)));
        curtain.FadeOut();
        Until(() => Notifier.notificationPanel.Active && Player.softCash == 110);
    }

    [Test]
    public void A_banner_makes_way_for_a_ceremony()
    {
        var dialogs = LobbyUI.Instance.DialogController;
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "win");
        Game.Seconds(1);
        dialogs.OpenReward(new Reward { softCash = 10 });
        Until(() => dialogs.CurrentDialog is { IsOpened: true });
        Game.Seconds(1);
        Assert.That(Notifier.notificationPanel.Active, Is.False);
        dialogs.CloseCurrentDialog();
        // The interrupted banner comes back once the dialog is closed; it is postponed, not
        // dropped.
        Until(() => Notifier.notificationPanel.Active);
    }

    [Test]
    public void A_banner_leaves_the_players_level_in_sight([Values] bool isBackButtonShown)
    {
        var panel = World.Root.Find<TopDataPanel>()!;
        if (isBackButtonShown) panel.ActivateBackButton(null);
        panel.ShowExperiencePanel(true);
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "beat_captain");
        Game.Seconds(0.1f);
        Assert.That(Notifier.notificationPanel.Rect!.Corners.TopLeft.X, Is.GreaterThan(panel.playerIconContainer.Rect.Corners.TopRight.X));
    }

    [Test]
    public void Banners_are_shown_one_after_the_other()
    {
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "win");
        GlobalEventManager.SendEvent(GlobalEvents.AddMissionNotification, "win");
        // Adds 1/60 second for each check that finds the panel active and stops at the first that
        // does not. A gap between the two banners would end the sum after one onScreenTime instead
        // of two.
        var shown = 0f;
        Until(() =>
        {
            if (Notifier.notificationPanel.Active) shown += 1 / 60f;
            return !Notifier.notificationPanel.Active;
        });
        Assert.That(shown, Is.EqualTo(2 * Notifier.onScreenTime).Within(0.1));
    }
}
