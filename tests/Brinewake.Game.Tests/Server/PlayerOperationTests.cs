/*
 * Sends operations to the simulator and compares what the player then has with the small tables
 * below. Some tests go through ServerConnection, as the client does, and must call Settle before
 * they look at the result. Others hand a request straight to Rules through Refusal, which answers
 * at once with the error text or null. The sums rest on a player called Jim who starts with 50
 * soft and 20 hard cash.
 */
namespace Brinewake.Game.Tests.Server;

/// <summary>Operations on the player's own data: name, rating, social pages, tutorial, and developers' cheats.</summary>
public class PlayerOperationTests : OperationTest
{
    /// <summary>
    /// Amounts in the tests come from here: level_reward pays 5 hard cash and page_reward 9 soft
    /// cash. The gift's price of 30 is a waiting time in minutes.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("RateMeTemplateList", """
            {"id": "first", "dialog_types": "rate_me", "reward_tag": "level_reward", "show_rate_limit": "3"},
            {"id": "second", "dialog_types": "rate_me", "reward_tag": "level_reward", "show_rate_limit": "3"},
            {"id": "page", "dialog_types": "social", "reward_tag": "page_reward"}
            """),
        ("SocialServiceSettings", """{"id": "guild", "reward_tag": "level_reward"}"""),
        ("ShopContentList",
            """{"id": "gift", "name": "", "image": "", "description": "", "category": "hard", "sale_label": "", "reward_tag": "level_reward", "price_type": "time", "price": "30"}"""),
        ("RewardTemplateList", """
            {"id": "r1", "tag": "start_equipment", "type": "ship", "value": "sloop"},
            {"id": "r2", "tag": "level_reward", "type": "hard", "count": "5"},
            {"id": "r3", "tag": "page_reward", "type": "soft", "count": "9"}
            """),
    ];

    string? Refusal(AbstractRequest request)
    {
        // A request turned down by a rule has status -1 and an error text, while an operation that
        // fails, like the cheat in Players_cannot_cheat, has status 1.
        var answer = Rules.ProcessRequest(request).Result;
        Assert.That(answer.status, Is.EqualTo(answer.error == null ? 0 : -1));
        return answer.error;
    }

    /// <summary>
    /// Spaces at the ends are cut off before the checks, so a name of blanks is empty. "Anne, who
    /// is long!" also has forbidden characters but is reported as too long, so the length is
    /// checked first.
    /// </summary>
    [TestCase("  Anne Bonny ", ExpectedResult = "AllOk Anne Bonny")]
    [TestCase("   ", ExpectedResult = "NameEmpty Jim")]
    [TestCase("Anne!", ExpectedResult = "InvalidCharacters Jim")]
    [TestCase("Anne, who is long!", ExpectedResult = "NameTooLong Jim")]
    [TestCase("Bitch", ExpectedResult = "AbusiveName Jim")]
    public string Names(string name)
    {
        LogIn();
        ProfileUpdateStatus? status = null;
        ServerConnection.UpdateProfile(name, "avatar2", answer => status = answer);
        Settle();
        // Name and picture change together or not at all: a refused name leaves the old avatar
        // too.
        Assert.That(Player.avatarId, Is.EqualTo(status == ProfileUpdateStatus.AllOk ? "avatar2" : ""));
        return $"{status} {Player.name}";
    }

    [Test]
    public void Who_keeps_a_name_that_nobody_may_take_any_more_may_change_his_picture()
    {
        LogIn();
        // The server's record and the client's profile are separate objects, so both must be given
        // the name. As it equals the one sent below, it is not judged again.
        Rules.userData.profile.name = Player.name = "Bitch";
        ServerConnection.UpdateProfile("Bitch", "avatar2", _ => { });
        Settle();
        Assert.That((Player.name, Player.avatarId), Is.EqualTo(("Bitch", "avatar2")));
    }

    [Test]
    public void A_rating_is_thanked_for_once()
    {
        LogIn();
        Reward? thanks = null;
        ServerConnection.RateApplication("first", 5, reward => thanks = reward, null);
        Settle();
        // The player's 20 hard cash and the 5 of level_reward make 25.
        Assert.That((thanks!.hardCash, thanks.source, Player.rate, Player.hardCash), Is.EqualTo((5, Reward.Source.RateMe, 5, 25)));
        Assert.That(Refusal(new RateRequest("first", 5)), Does.Contain("уже"));
        Assert.That(Refusal(new RateRequest("second", 5)), Does.Contain("высокой"), "who has rated so well is not asked again");
        // No row is called "third", and the error names the missing id.
        Assert.That(Refusal(new RateRequest("third", 5)), Does.Contain("third"));
    }

    /// <summary>
    /// A trigger with a row of its own pays that row's reward, 50 + 9 = 59 soft cash. An unknown
    /// one falls back to the reward of the service, 20 + 5 = 25 hard cash.
    /// </summary>
    [TestCase("page", ExpectedResult = "soft_cash 59")]
    [TestCase("unknown", ExpectedResult = "hard_cash 25")]
    public string What_led_to_a_community_pays(string trigger)
    {
        LogIn();
        var reasons = new List<string?>();
        for (var visit = 0; visit < 2; visit++)
            ServerConnection.VisitSocialService("guild", visit == 0 ? trigger : "page", (_, reason) => reasons.Add(reason));
        Settle();
        Assert.That(reasons, Is.EqualTo(new[] { trigger, null }), "the first visit counts");
        // ChangesOf lists the changed fields of the profile, and only the first, the cash, is
        // returned to the test case.
        var changes = ChangesOf(() => ServerConnection.ClaimSocialServiceReward("guild", (_, _) => { }));
        Assert.That(Refusal(new JoinSocialRequest("guild")), Does.Contain("уже"));
        Assert.That(Refusal(new VisitSocialRequest("nowhere", "")), Does.Contain("nowhere"));
        return changes.Split(", ")[0];
    }

    [Test]
    public void A_product_has_a_film_once_in_its_time()
    {
        // Taken 20 minutes ago with a wait of 30, the gift is due in 10 minutes.
        LogIn(record => record.productsInfo.freeProductsLastGet = new() { ["gift"] = Utils.GetCurrentTime() - 20 * Utils.SECONDS_IN_MINUTE });
        var film = new GetAdsRewardRequest("gift", RewardsWindow.TagCategory.ShopProduct);
        // The tuple is evaluated from left to right, so the request runs before the cash and the
        // time are read. The film pays 5 at once but leaves the 10 remaining minutes as they were.
        Assert.That((Refusal(film), Player.hardCash, Player.adsData.GetRestockTime("gift") - Utils.GetCurrentTime()),
            Is.EqualTo(((string?)null, 25, 10 * Utils.SECONDS_IN_MINUTE)));
        Assert.That((Refusal(film), Player.hardCash), Is.EqualTo(("Ads product not available", 25)));
        // 15 minutes later the 10 are over, so a film is allowed again, and this time it starts a
        // full wait of 30 minutes.
        Utils.UpdateTimeDiff(Utils.GetCurrentTime() + 15 * Utils.SECONDS_IN_MINUTE);
        Assert.That((Refusal(film), Player.hardCash, Player.adsData.GetRestockTime("gift") - Utils.GetCurrentTime()),
            Is.EqualTo(((string?)null, 30, 30 * Utils.SECONDS_IN_MINUTE)), "the old time has passed");
        Assert.That(Refusal(new GetAdsRewardRequest("none", RewardsWindow.TagCategory.ShopProduct)), Is.EqualTo("Product not found"));
    }

    [Test]
    public void The_tutorial_is_saved_where_it_stands()
    {
        Set(("tutorial_last_sequence", "5"));
        LogIn();
        (UserProfile.tutorialSequenceIndex, UserProfile.tutorialSequenceStepIndex) = (2, 4);
        // Without arguments the call sends the static indices set above. Sending the same place
        // twice must do no harm.
        ServerConnection.UpdateTutorialProgress();
        ServerConnection.UpdateTutorialProgress();
        Settle();
        Assert.That((Player.tutorialSequenceIndex, Player.tutorialSequenceStepIndex, Player.isTutorialEnded), Is.EqualTo((2, 4, false)));
        // Sequence 6 lies beyond the last one, set to 5 above, and so ends the tutorial; sequence
        // 2 did not.
        ServerConnection.UpdateTutorialProgress(6, 0, null);
        Settle();
        Assert.That(Player.isTutorialEnded);
    }

    /// <summary>
    /// LevelUp also pays the level reward, 20 + 5 = 25 hard cash, while SetLevel only changes the
    /// number. ShowFPS leaves the profile untouched, so its list of changes is empty.
    /// </summary>
    [TestCase(Cheats.SoftCash, 5, ExpectedResult = "soft_cash 55")]
    [TestCase(Cheats.LevelUp, 0, ExpectedResult = "hard_cash 25, level 2, unseen_levels")]
    [TestCase(Cheats.SetLevel, 3, ExpectedResult = "level 3")]
    [TestCase(Cheats.SetRating, 300, ExpectedResult = "skirmish_rating 300")]
    [TestCase(Cheats.SetRatingArmada, 300, ExpectedResult = "armada")]
    [TestCase(Cheats.SkirmishSkip, 0, ExpectedResult = "skirmish_next_predifined_index 100500")]
    [TestCase(Cheats.ResetRaid, 2, ExpectedResult = "raid_data")]
    [TestCase(Cheats.ShowFPS, 0, ExpectedResult = "")]
    public string Cheating(Cheats cheat, int value)
    {
        LogIn();
        Device.Current.IsForDevelopers = true;
        return ChangesOf(() => ServerConnection.UseCheat(cheat, value, _ => { }));
    }

    [Test]
    public void Developers_travel_and_get_ships()
    {
        LogIn();
        // Cheats are refused unless the device belongs to a developer, so this has to be set
        // before the first of them.
        Device.Current.IsForDevelopers = true;
        ServerConnection.CheatCampiagn(2, 1, 3, null);
        ServerConnection.CheatEquipment([new(CreateItemType.Ship) { templateId = "brig" }, new(CreateItemType.Weapon) { templateId = "gun" }],
            _ => { });
        ServerConnection.CheatFragments("gun", _ => { });
        // The map is loaded after the journey was requested, so that the client sees the new
        // place: 2, 1, 3 becomes "2_1_3".
        ServerConnection.LoadCampaignData(() => { });
        Settle();
        Assert.That(UserProfile.campaignData!.GetCurrentMapFullName(), Is.EqualTo("2_1_3"));
        Assert.That(Player.ships.Select(ship => ship.templateId), Is.EqualTo(new[] { "sloop", "brig" }));
        Assert.That(Player.itemFragmentsData.GetCount("gun"), Is.EqualTo(100));
    }

    [Test]
    public void Players_cannot_cheat()
    {
        LogIn();
        Assert.That(Rules.ProcessRequest(new CheatRequest(Cheats.SoftCash, 5)).Result.status, Is.EqualTo(1));
        // The refusal is logged as one error, which the test takes out and counts, and the 50 soft
        // cash stay as they were.
        Assert.That((Player.softCash, Game.TakeErrors().Count), Is.EqualTo((50, 1)));
    }
}
