namespace Brinewake.Core.Shop.Sales;

/// <summary>A sale that runs, and what it does to a product that is bought meanwhile. The lobby adds how it looks.</summary>
public interface ISale
{
    ShopSale Template { get; }
    /// <summary>0: without end.</summary>
    long EndTime { get; }
    bool CanBeApplied(ShopProduct product);
    void ApplyToReward(ServerReward reward, ServerProfileData profile, ShopProduct product);
    bool IsEnded();
    /// <summary>What it gives besides; empty when nothing.</summary>
    string GetRewardTag();
}
