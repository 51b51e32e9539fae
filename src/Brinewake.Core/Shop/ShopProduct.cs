namespace Brinewake.Core.Shop;

public sealed class ShopProduct : AbstractTemplate
{
    const string BattlePassPremium = "battle_pass_premium", BattlePassPremiumPlus = "battle_pass_premium_plus";

    [Needed("reward_tag")] public string rewardTag = "";
    [Needed("name")] public string name = "";
    [Needed("image")] public string image = "";
    [Column("character_image")] public string characterImage = "";
    [Needed("description")] public string description = "";
    [Needed("category")] public ShopCategory category = ShopCategory.Hard;
    [Needed("sale_label")] public string saleLabel = "";
    [Needed("price_type")] public PurchasePriceType priceType;
    /// <summary>For products paid with time, the minutes between two of them.</summary>
    [Column("price")] public int price;
    [Column("android_id")] public string androidId = "";
    [Column("ios_id")] public string iosId = "";
    /// <summary>0 is Monday; empty for every day.</summary>
    [Column("available_in_days")] public int[] availableInDays = [];
    [Column("start_date")] public DateTime startDate;
    [Column("end_date")] public DateTime endDate;

    public string ProductId => androidId;
    /// <summary>In seconds.</summary>
    public int RestockTime => price * Utils.SECONDS_IN_MINUTE;
    /// <summary>When an advertisement can be watched for it again, if one is watched now.</summary>
    /// <param name="lastTaken">When it was last taken without an advertisement.</param>
    public long NextAdTime(long lastTaken) =>
        lastTaken + RestockTime is var next && next > Utils.GetCurrentTime() ? next : Utils.GetCurrentTime() + RestockTime;
    public bool TimeLimited => endDate != default;
    public bool IsBattlePass => rewardTag is BattlePassPremium or BattlePassPremiumPlus;
    public bool IsTapjoy => id.Contains("tapjoy", StringComparison.OrdinalIgnoreCase);
    /// <summary>The currency of the price. Null for real money, time and gifts.</summary>
    public RewardItemType? Currency => priceType switch
    {
        PurchasePriceType.Soft => RewardItemType.Soft,
        PurchasePriceType.Hard => RewardItemType.Hard,
        _ => null,
    };

    public bool IsFree => priceType == PurchasePriceType.Time || Currency != null && price < 1;

    /// <summary>A daily offer that costs nothing.</summary>
    public bool IsGift => priceType == PurchasePriceType.Soft && price == 0;

    /// <summary>Offers have their own dialog and are not sold in the shop.</summary>
    public bool IsOffer => category is ShopCategory.Offer or ShopCategory.SpecialOffer or ShopCategory.AdaptiveOffer;

    /// <summary>Always true for offers, which have their own times.</summary>
    public bool SellingDateCheck(DateTime currentDate) =>
        IsOffer || (startDate == default || currentDate >= startDate) && (endDate == default || currentDate <= endDate);

    public bool CanBeSellingToday()
    {
        var now = Utils.GetCurrentDate();
        if (!SellingDateCheck(now)) return false;
        if (availableInDays.Length == 0) return true;
        return availableInDays.Contains(Utils.GetCurrentDayOfWeekIndex())
            && Utils.GetDate(UserProfile.GetFreeProductReceiveTime(id)).Date != now.Date;
    }

    public bool CanBeSoldTomorrow() =>
        SellingDateCheck(Utils.GetCurrentDate()) && (availableInDays.Length == 0 || availableInDays.Contains(Utils.GetNextDayOfWeekIndex()));
}
