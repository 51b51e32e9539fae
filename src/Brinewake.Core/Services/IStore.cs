namespace Brinewake.Core.Services;

/// <summary>The store for purchases with real money. It only provides prices; the rules service grants the products.</summary>
public interface IStore
{
    /// <summary>Whether prices have been loaded.</summary>
    bool IsAvailable { get; }
    event Action BecameAvailable;
    StorePrice? GetPrice(string storeId);
}
