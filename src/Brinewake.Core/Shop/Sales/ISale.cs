namespace Brinewake.Core.Shop.Sales;

/// <summary>A running sale and its effect on purchases. The lobby adds its display.</summary>
public interface ISale
{
    ShopSale Template { get; }
    /// <summary>0 if it has no end.</summary>
    long EndTime { get; }
    bool CanBeApplied(ShopProduct product);
    void ApplyToReward(ServerReward reward, ServerProfileData profile, ShopProduct product);
    bool IsEnded();
    /// <summary>Reward tag of an additional gift, or an empty text.</summary>
    string GetRewardTag();
}
