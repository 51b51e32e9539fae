namespace Brinewake.Lobby.Shop;

/// <summary>How a product is shown, wherever it is sold: as this player would get it now.</summary>
public static class ProductView
{
    /// <summary>Parts that he can no longer use are shown as what is paid for them.</summary>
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

    /// <summary>For a while after it was first shown, an offer may have a better one in its place.</summary>
    public static ShopProduct GetDiscounted(this ShopProduct product) =>
        UserProfile.GetOfferEndShowTimer(product.id) is { } timer && Utils.GetCurrentTime() < timer.timerEnds
            && OffersExtraList.TryGetValue(product.id, out var offer) && offer.HasDiscount
            && ShopContentList.TryGetValue(offer.discountProductId, out var better) ? better : product;

    public static void LoadPicture(this ShopProduct product, Action<Sprite> onLoaded)
    {
        if (product.GetOwnOffer() is { } own) ResourcesManager.ItemsIconsFactory.GetIconAsync(ShipTemplateList.Get(own.shipTemplateId), onLoaded);
        else LoadPicture(product.image, onLoaded);
    }

    /// <summary>A chest stands for a picture that is missing.</summary>
    public static void LoadPicture(string image, Action<Sprite> onLoaded) =>
        ResourcesManager.ItemsIconsFactory.GetOriginalAssetAsync($"{SpriteFactory.TYPE_SHOP}/{image}", onLoaded,
            () => onLoaded(RewardItemSpritesData.GetItemSprite(RewardItemType.LootBox)));

    /// <summary>One product is made for this player: with his newest ship.</summary>
    static ShipAdaptiveOfferData? GetOwnOffer(this ShopProduct product) =>
        UserProfile.Instance.shipAdaptiveOfferData is { } offer && offer.OfferId == product.id ? offer : null;
}
