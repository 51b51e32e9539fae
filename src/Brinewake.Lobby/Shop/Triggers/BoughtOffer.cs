/*
 * Passes on a flag that RateMeController keeps, so Setup has no value to read.
 */
namespace Brinewake.Lobby.Shop.Triggers;

public sealed class BoughtOffer : IRateTrigger
{
    public void Setup(string value) { }
    public bool Check() => RateMeController.PlayerBoughtOffer;
    public override string ToString() => TriggerTexts.Print(nameof(BoughtOffer), "-");
}
