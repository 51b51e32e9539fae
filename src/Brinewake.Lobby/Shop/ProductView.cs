namespace Brinewake.Lobby.Shop;

/// <summary>How a product is displayed, with the contents that this player would receive.</summary>
public static class ProductView
{
    /// <summary>Fragments that he can no longer use are shown as the currency paid for them.</summary>
    public static List<RewardItemData> GetContents(this ShopProduct product)
    {
        var rows = RewardTemplateList.GetByTag(product.rewardTag);
        var contents = RewardSummary.GetForShop(product.GetOwnOffer()?.PutInto(rows) ?? rows);
        foreach (var part in contents.FindAll(line => line.GetItemType == RewardItemType.SpecificFragment))
        {
            var (kept, medals, gold) = RewardSimulator.ForetellFragments(UserProfile.Instance, part.GetItemID, part.GetItemCount());
            if (kept == part.GetItemCount()) continue;
            contents[contents.IndexOf(part)] = new(part.GetItemID, part.GetItemType, part.GetItemGroup, kept);
            Add(contents, RewardItemType.CaptainMedals, medals);
            Add(contents, RewardItemType.Soft, gold);
        }
        contents.RemoveAll(line => line.GetMaxItemsCount == 0);
        return contents;
    }

    static void Add(List<RewardItemData> contents, RewardItemType type, int count)
    {
        if (contents.Find(line => line.GetItemType == type) is { } known) known.AddItemsCount(count, 0, 0, 0);
        else contents.Add(new("", type, RewardItemGroup.Null, count));
    }

    /// <summary>For a while after an offer was first shown, a cheaper product may be sold in its place.</summary>
    public static ShopProduct GetDiscounted(this ShopProduct product) =>
        UserProfile.GetOfferEndShowTimer(product.id) is { } timer && Utils.GetCurrentTime() < timer.timerEnds
            && OffersExtraList.TryGetValue(product.id, out var offer) && offer.HasDiscount
            && ShopContentList.TryGetValue(offer.discountProductId, out var better) ? better : product;

    public static void LoadPicture(this ShopProduct product, Action<Sprite> onLoaded)
    {
        if (product.GetOwnOffer() is { } own) ResourcesManager.ItemsIconsFactory.GetIconAsync(ShipTemplateList.Get(own.shipTemplateId), onLoaded);
        else LoadPicture(product.image, onLoaded);
    }

    /// <summary>A missing picture is replaced by a chest.</summary>
    public static void LoadPicture(string image, Action<Sprite> onLoaded) =>
        ResourcesManager.ItemsIconsFactory.GetOriginalAssetAsync($"{SpriteFactory.TYPE_SHOP}/{image}", onLoaded,
            () => onLoaded(RewardItemSpritesData.GetItemSprite(RewardItemType.LootBox)));

    /// <summary>The one offer that is made for this player, with his newest ship.</summary>
    static ShipAdaptiveOfferData? GetOwnOffer(this ShopProduct product) =>
        UserProfile.Instance.shipAdaptiveOfferData is { } offer && offer.OfferId == product.id ? offer : null;
}
