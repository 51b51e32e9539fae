/*
 * Fills two pictures and the description from Settings in BeforeInit, so the base panel must have
 * set Settings before it calls this method.
 */
namespace Brinewake.Lobby.Shop.Offers;

/// <summary>Adds a character who describes the contents.</summary>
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
