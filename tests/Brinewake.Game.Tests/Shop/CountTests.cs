namespace Brinewake.Game.Tests.Shop;

public class CountTests : GameTest
{
    protected override Content Templates => Cards;
    static readonly Content Cards =
        Written(("card", """<Box is="BasicRewardCard"><Image id="icon" sprite="gem" /><Box id="countHolder"><Text id="countText" /></Box></Box>"""));

    [TestCase(2, 5, BasicRewardCard.CountDisplayStyle.ItemsRange, ExpectedResult = "x2 .. x5")]
    [TestCase(5, 5, BasicRewardCard.CountDisplayStyle.ItemsRange, ExpectedResult = "x5")]
    [TestCase(25000, 0, BasicRewardCard.CountDisplayStyle.Simple, ExpectedResult = "25K")]
    [TestCase(0, 0, BasicRewardCard.CountDisplayStyle.Simple, ExpectedResult = null)]
    public string? A_card_tells_how_many(int count, int most, BasicRewardCard.CountDisplayStyle style)
    {
        var card = Game.Open<BasicRewardCard>("card");
        card.Configure(null, count, most, style);
        Assert.That(card.icon.Sprite!.Key, Is.EqualTo("gem"));
        return card.countHolder!.Active ? card.countText!.Value : null;
    }
}
