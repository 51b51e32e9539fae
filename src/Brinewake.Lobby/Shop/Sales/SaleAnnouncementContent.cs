/*
 * Fills one announcement view with the texts, pictures and reward of a sale, and passes its button
 * click on to the dialog. SaleAnnouncementDialog copies the view and calls Setup on it; before
 * that OnClick does nothing. The view parts are optional, and Setup skips those that a prefab
 * leaves unset.
 */
namespace Brinewake.Lobby.Shop.Sales;

public sealed class SaleAnnouncementContent : Component
{
    Action? onClick;

    public LocalizationKey? announcementTitle, announcementDescription, announcementButton;
    public SceneObject? bonusPlaneImage;
    public Text? announcementBonus;
    public Image? backgroundImage, characterImage, resourceImage;
    public DefaultOfferContentPanel? offerContentPanel;

    public void Setup(SaleAnnouncement announcement, string rewardTag, Action onClick)
    {
        this.onClick = onClick;
        announcementTitle?.SetTextId(announcement.headerKey);
        announcementDescription?.SetTextId(announcement.descriptionKey);
        announcementButton?.SetTextId(announcement.buttonKey);
        bonusPlaneImage?.Active = announcement.bonusValue.Length > 0;
        announcementBonus?.Value = announcement.bonusValue;
        // An empty reward tag hides the panel, and InitReward then must not run because there is
        // no reward to look up.
        offerContentPanel?.Object.Active = rewardTag.Length > 0;
        if (rewardTag.Length > 0) offerContentPanel?.InitReward(rewardTag);
        if (backgroundImage != null) UtilsUI.Load(backgroundImage, announcement.backgroundImage);
        if (characterImage != null) UtilsUI.Load(characterImage, announcement.characterImage);
        if (resourceImage != null) UtilsUI.Load(resourceImage, announcement.resourceImage);
    }

    public void OnClick() => onClick?.Invoke();
}
