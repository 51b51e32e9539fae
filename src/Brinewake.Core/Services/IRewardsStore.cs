namespace Brinewake.Core.Services;

/// <summary>An external store that exchanges its own points for gems.</summary>
public interface IRewardsStore
{
    event Action? StoreReady, StoreExited;
    event Action<bool>? NewProduct, NewReward;
    /// <summary>Receives the exchange in the store's own format.</summary>
    event Action<string>? CurrencyExchanged;

    void RequestNew();
    void Show();
    void SetUserId(string id);
}
