namespace Brinewake.Lobby.Shop.Offers;

/// <summary>Somebody who tells what is in the chest.</summary>
public sealed class ResourcesOfferContentPanel : DefaultOfferContentPanel
{
    public required Image captainIcon, rightImage;
    public required LocalizationKey descriptionText;

    protected override void BeforeInit()
    {
        UtilsUI.Load(captainIcon, Settings.characterImage);
        UtilsUI.Load(rightImage, Settings.rightImage);
        descriptionText.SetTextId(Settings.description);
    }
}
