namespace Brinewake.Core.Shop.Offers;

/// <summary>A condition on the player's state under which an offer or a sale is shown.</summary>
public interface IOfferTrigger
{
    void Setup(string value);
    bool Check();
    /// <summary>The player is already past this condition.</summary>
    bool HasPass();
}
