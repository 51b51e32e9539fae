/*
 * Fills in one ticket from the shop product named by productId and passes purchases on to the
 * action given to Init, which must run before a click has any effect.
 */
namespace Brinewake.Lobby.BattlePass;

/// <summary>One of the season tickets with its contents.</summary>
public sealed class BattlePassTicket : Component
{
    Action<ShopProduct, StorePrice>? buy;

    public string productId = "";
    public required IAPBuyButton buyButton;
    public required Image picture;
    public required LocalizationKey productName, rewards, gems, flags;

    ShopProduct Product => ShopContentList.Get(productId);

    /// <summary>
    /// Reads buy at click time, so Init can replace the action without adding a second handler.
    /// </summary>
    protected override void OnCreated() => buyButton.button.Clicked += () => buy?.Invoke(Product, buyButton.ShownPrice);

    public void Init(BattlePassTemplate season, Action<ShopProduct, StorePrice> buy)
    {
        this.buy = buy;
        productName.SetTextId(Product.name);
        ResourcesManager.ItemsIconsFactory.GetShopIconAsync(Product.image, icon => picture.Sprite = icon);
        buyButton.Init(Product, null);
        Show(rewards, season.milestones);
        var inside = new RewardSummary(Product.rewardTag).items;
        Show(gems, CountOf(RewardItemType.Hard));
        Show(flags, CountOf(RewardItemType.BattlePassPoints));

        // Counts the first line of the type only; without one the result is 0 and Show hides the
        // row.
        int CountOf(RewardItemType type) => inside.Find(line => line.GetItemType == type)?.GetMinItemsCount ?? 0;
    }

    static void Show(LocalizationKey line, int count)
    {
        line.Object.Parent!.Active = count > 0;
        line.Localize($"{count}");
    }
}
