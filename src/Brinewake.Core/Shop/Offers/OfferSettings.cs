namespace Brinewake.Core.Shop.Offers;

/// <summary>A product that is offered in a pop-up and then stays in the shop for a while.</summary>
public sealed class OfferSettings : AbstractTemplate
{
    [Needed("offer_type")] public OfferType offerType;
    [Column("name")] public string name = "";
    [Column("image")] public string image = "";
    [Column("character_image")] public string characterImage = "";
    [Column("right_image")] public string rightImage = "";
    [Column("description")] public string description = "";
    [Column("stay_in_shop_forever")] public bool stayInShopForever;
    // Minutes in the table, converted to seconds here.
    [Column("stay_in_shop_time")] public int stayInShopTime;
    [Column("stay_in_shop_extra_time")] public int stayInShopExtraTime;
    [Column("discount_after_show_offer")] public int discount;
    public string discountProductId = "";
    [Column("benefit")] public string benefitValue = "";
    [Column("push_time_left")] public int[] pushTimeLeft = [];
    [Column("push_last_chance_time_left")] public int[] pushLastChanceTimeLeft = [];
    [Column("single_purchase")] public bool singlePurchase;
    /// <summary>Among offers with the same tag, later ones in the table replace earlier ones.</summary>
    [Column("tag")] public string tag = "";

    public bool HasDiscount => discount > 0;
    public int TotalShowTime => stayInShopTime + stayInShopExtraTime;
    public bool HasExtraTime => stayInShopExtraTime >= 0;
    public int StayFor(bool isLastChance) => isLastChance ? stayInShopExtraTime : stayInShopTime;

    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        stayInShopTime *= Utils.SECONDS_IN_MINUTE;
        stayInShopExtraTime *= Utils.SECONDS_IN_MINUTE;
        if (HasDiscount) Utils.ReadString(row, "discount_product_id", ref discountProductId);
    }

    /// <summary>Whether a later offer with the same tag is due.</summary>
    public bool CanBeReplaced() =>
        tag.Length > 0 && OffersExtraList.GetByTag(tag).SkipWhile(offer => offer != this).Skip(1).Any(offer => offer.IsDue());

    bool IsDue() => OffersShowRulesTemplateList.Get(id).CheckExcludeParamTriggers()
        || UserProfile.GetOfferEndShowTimer(id) is { } timer && (stayInShopForever || Utils.GetCurrentTime() < timer.timerEnds);
}
