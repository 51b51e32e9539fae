namespace Brinewake.Game.Tests.Shop;

public class FittingOfTheDayTests : OperationTest
{
    protected override (string File, string Rows)[] Tables =>
    [
        ("ShopContentList",
            """{"id": "fitting", "name": "", "image": "", "description": "", "category": "everyday", "sale_label": "", "reward_tag": "fitting", "price_type": "hard", "price": "20"}"""),
        ("RewardTemplateList", """{"id": "r1", "tag": "fitting", "type": "gear_random", "value": "", "count": "1"}"""),
        ("ShipGearCommonSettings",
            """{"id": "keel", "type": "health", "icon": "k", "name": "k"}, {"id": "hat", "type": "captain", "icon": "h", "name": "h"}"""),
        ("ShipGear", """
            {"id": "keel1", "rarity": "common", "common_settings": "keel"}, {"id": "keel2", "rarity": "uncommon", "common_settings": "keel"},
            {"id": "hat1", "rarity": "common", "common_settings": "hat"}, {"id": "hat2", "rarity": "uncommon", "common_settings": "hat"}
            """),
    ];

    [TestCase("keel1 keel2 hat1", new[] { "hat2" }, TestName = "Only what he has not")]
    [TestCase("keel1 keel2 hat1 hat2", new[] { "keel1", "keel2", "hat1", "hat2" }, TestName = "Anything to him who has all")]
    public void Offered(string owned, string[] expected)
    {
        LogIn(record => record.shipGear = [.. owned.Split(' ').Select(id => new ServerShipGearData(id, id))]);
        for (var day = 0; day < 10; day++)
        {
            Utils.UpdateTimeDiff(Player.productsInfo.everydayProductsRefreshTime);
            UserProfile.UpdateEverydayProducts(false);
            Settle();
            Assert.That(expected, Does.Contain(UserProfile.EverydayProducts["fitting"].Reward.shipGear.Single().template.id));
        }
    }
}
