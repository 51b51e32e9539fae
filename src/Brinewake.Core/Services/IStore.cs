namespace Brinewake.Core.Services;

/// <summary>Where things with a price in money come from. It only tells prices; what is taken is granted by the rules service.</summary>
public interface IStore
{
    /// <summary>It knows its prices.</summary>
    bool IsAvailable { get; }
    event Action BecameAvailable;
    StorePrice? GetPrice(string storeId);
}
