namespace Brinewake.Core.Shop.Offers;

/// <summary>A condition for showing an offer or starting a sale.</summary>
public interface IOfferTrigger : ITrigger
{
    /// <summary>Whether the player has already gone past this condition.</summary>
    bool HasPass();
}
