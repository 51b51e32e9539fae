namespace Brinewake.Game.Tests.Shop;

public class PriceTests : ProfileTest
{
    ButtonWithPrice button = null!;
    int bought;

    [SetUp]
    public void Offer()
    {
        UserProfile.Instance = new ProfileData { softCash = 100, hardCash = 5 };
        var window = Game.Open<ModalWindow>("common/modal_window");
        (button, bought) = (window.contextButton, 0);
        window.ShowAskForUpgradeEquipmentGrid(0, () => bought++);
    }

    [TestCase(100, 0, true)]
    [TestCase(100, 5, true)]
    [TestCase(101, 0, false)]
    [TestCase(10, 6, false)]
    public void A_price_must_be_affordable_in_every_currency(int soft, int hard, bool isSold)
    {
        button.AddCurrency(RewardItemType.Soft, soft);
        button.AddCurrency(RewardItemType.Hard, hard, show: false);
        Game.Click("contextButton");
        Assert.That((bought == 1, button.IsEnoughCurrency()), Is.EqualTo((isSold, isSold)));
        Assert.That(button.ChargePrice(), Is.EqualTo(isSold));
        Assert.That((UserProfile.Instance.softCash, UserProfile.Instance.hardCash), Is.EqualTo(isSold ? (100 - soft, 5 - hard) : (100, 5)));
    }

    [Test]
    public void An_old_price_is_forgotten()
    {
        button.AddCurrency(RewardItemType.Soft, 500);
        button.AddCurrency(RewardItemType.Hard, 500);
        button.ResetData();
        button.AddCurrency(RewardItemType.Soft, 1);
        Assert.That(button.IsEnoughCurrency());
    }
}
