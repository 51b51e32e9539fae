namespace Brinewake.Lobby.Levels;

/// <summary>
/// A card below a level. What the player was given or owns has a tick. Other things are only put up for sale at this level, so they show their price,
/// as do gifts that his level did not bring yet when he reached it.
/// </summary>
public sealed class RoadRewardCard : RewardCard
{
    public required SceneObject pricePanel;
    public required Image priceIcon;
    public required Text priceText;

    static ProfileData Profile => UserProfile.Instance;

    public void ShowState(bool isReached)
    {
        var isForSale = data!.GetItemGroup == RewardItemGroup.ItemUnknown || isReached && data.GetItemType == RewardItemType.Template;
        var template = isForSale ? Utils.GetTemplateById(data.GetItemID) : null;
        var isOwned = template == null ? isReached : Owns(template) || IsOnItsWay(template);
        SetEnableChecker(isOwned);
        var (currency, amount) = template == null || isOwned ? default : PriceOf(template);
        pricePanel.Active = amount > 0;
        if (amount == 0) return;
        priceIcon.Sprite = RewardItemSpritesData.GetItemSprite(currency);
        priceText.Value = amount.FormatNumber();
    }

    static bool Owns(AbstractTemplate template) => template switch
    {
        CaptainTemplate => Profile.IsCaptainUnlocked(template.id),
        ShipTemplate => Profile.ships.Any(ship => ship.templateId == template.id),
        AbstractEquipmentTemplate item => Utils.GetTemplateUnlockState(item, Profile) == ItemUnlockState.Unlocked,
        _ => true,
    };

    /// <summary>The road is shown before the gifts of a new level.</summary>
    static bool IsOnItsWay(AbstractTemplate template) =>
        UserProfile.levelUpReward?.craftDataTemplates.Any(recipe => recipe.itemTemplateId == template.id) == true;

    static (RewardItemType Currency, int Amount) PriceOf(AbstractTemplate template) => template switch
    {
        CaptainTemplate captain when captain.UnlockSoftPrice() == 0 => (RewardItemType.CaptainMedals, captain.UnlockMedalPrice()),
        CaptainTemplate captain => (RewardItemType.Soft, captain.UnlockSoftPrice()),
        ShipTemplate ship => ShipChangeScreen.PriceOf(ship),
        _ => (RewardItemType.Soft, ProfileData.GetEquipment(template.id).costSoft),
    };
}
