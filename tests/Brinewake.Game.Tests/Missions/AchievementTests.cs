/*
 * Checks achievement progress on the document of the game's own server simulator. The tests change
 * that document through rewards, shop requests or a cheat, then read the progress back, partly
 * through Progress. The achievements come from the real tables, so a change to those can break a
 * test without any change to the code.
 */
namespace Brinewake.Game.Tests.Missions;

/// <summary>The game's real achievements count what their texts say.</summary>
public class AchievementTests : CareerTest
{
    static SimulatorProfileContainer Document => ServerConnection.Instance.simulator.userData;

    /// <summary>
    /// Looks an achievement up by its template id, which stays the same from stage to stage. An
    /// unknown id ends in a NullReferenceException.
    /// </summary>
    static int Progress(string achievement) =>
        Array.Find(Document.achievements!, known => known.TemplateId == achievement)!.Value;

    [TestCase("ach_crew_friends_1", "captain_quill", ExpectedResult = 1)]
    [TestCase("ach_fleet_1", "crew_gunner", ExpectedResult = 1)]
    [TestCase("ach_fleet_1", "ship_sloop_gull", ExpectedResult = 0)]
    public int Something_new_counts_at_once(string achievement, string item)
    {
        // Only the difference is returned, so what the player owned before does not matter.
        var before = Progress(achievement);
        // Captains and unlocked items travel in different fields of a reward, so the kind of
        // template decides which one is filled.
        Document.profile.AddReward(Utils.GetTemplateById(item) is CaptainTemplate
            ? new() { captains = [ServerSimulator.CreateCaptain(item, 1)] }
            : new() { craftDataTemplates = [ServerSimulator.CreateUnlockTemplateData(item)] });
        return Progress(achievement) - before;
    }

    [Test]
    public void The_first_captain_is_not_recruited() => Assert.That(Progress("ach_crew_friends_1"), Is.Zero);

    [TestCase("buy_fog", ExpectedResult = 1)]
    [TestCase("gems_small", ExpectedResult = 0, Description = "a gift")]
    [TestCase("bp_premium", ExpectedResult = 1)]
    public int Purchases_count(string product)
    {
        // Gives the player something to pay with in the cases that are not in-app purchases.
        Document.profile.hardCash = 100;
        AbstractRequest request = ShopContentList.Get(product).priceType == PurchasePriceType.InApp
            ? new IAPSuccesfulPurchaseRequest(product, "") : new ShopPurchaseItemRequest(product);
        // Without this check a refused purchase would pass for the gift, which is expected to
        // count 0.
        Assert.That(request.Execute(Document).status, Is.Zero);
        return Progress("ach_shopper_1");
    }

    /// <summary>A new version of the game can add a stage after the one that was the last.</summary>
    [Test]
    public void A_finished_achievement_goes_on_with_a_new_stage()
    {
        Document.achievements = ServerDataConverter.Deserialize<Achievement[]>(
            """[{"template_id":"ach_boarder_1","stage_id":"ach_boarder_4","progress":400,"complited":true,"reward_claimed":true}]""");
        // The fourth stage is finished and claimed, so the check moves on to the fifth. The 400
        // stay, while both flags are cleared.
        MissionsManager.CheckAchievements(Document);
        var resumed = Array.Find(Document.achievements!, known => known.TemplateId == "ach_boarder_1")!;
        Assert.That((resumed.ShownId, resumed.Value, resumed.IsCompleted, resumed.IsRewardClaimed), Is.EqualTo(("ach_boarder_5", 400, false, false)));
    }

    /// <summary>Covers achievements about possessions, whose targets must not exceed what exists.</summary>
    [Test]
    public void A_player_who_owns_everything_has_completed_the_last_stage()
    {
        Device.Current.IsForDevelopers = true;
        ServerConnection.UseCheat(Cheats.GiveAll, _ => { });
        Settle();
        // Brings each item to its own highest level, so that the total of upgrades is as large as
        // it can get.
        foreach (var item in ItemUpgradeTemplateList.GetItemWithUpgrades())
            Document.profile.GetItemUpgradeInfo(item).level = ItemUpgradeTemplateList.GetMaxLevelForItem(item);
        var stages = AchievementTemplateList.Iterator
            .Where(stage => stage.baseConditionId is "unlock_items" or "unlock_captains" or "items_upgrade_total");
        // Each stage is built afresh against this profile, and the ids of those out of reach
        // appear in the failure message.
        Assert.That(stages.Where(stage => !new Achievement(stage, 1).IsCompleted).Select(stage => stage.id), Is.Empty);
    }
}
