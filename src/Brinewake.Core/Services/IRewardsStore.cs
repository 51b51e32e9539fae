namespace Brinewake.Core.Services;

/// <summary>A store outside the game that exchanges its own points for gems.</summary>
public interface IRewardsStore
{
    event Action? StoreReady, StoreExited;
    event Action<bool>? NewProduct, NewReward;
    /// <summary>What was exchanged, as the store writes it.</summary>
    event Action<string>? CurrencyExchanged;

    void RequestNew();
    void Show();
    void SetUserId(string id);
}
