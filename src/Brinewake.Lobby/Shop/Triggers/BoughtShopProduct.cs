/*
 * Reads its answer from a flag held by RateMeController and ignores the configured value in Setup.
 */
namespace Brinewake.Lobby.Shop.Triggers;

public sealed class BoughtShopProduct : IRateTrigger
{
    public void Setup(string value) { }
    public bool Check() => RateMeController.PlayerBoughtShopProduct;
    public override string ToString() => TriggerTexts.Print(nameof(BoughtShopProduct), "-");
}
