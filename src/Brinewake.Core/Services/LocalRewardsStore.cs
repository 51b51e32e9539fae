/*
 * Keeps the user id and the open state in memory and raises its events inside the call that causes
 * them. Open only reports that the store is ready; Show sets IsOpen and Leave clears it.
 */
namespace Brinewake.Core.Services;

/// <summary>A rewards store without products. Tests and developers trigger exchanges by hand.</summary>
public sealed class LocalRewardsStore : IRewardsStore
{
    public event Action? StoreReady, StoreExited, Opened;
    public event Action<bool>? NewProduct, NewReward;
    public event Action<string>? CurrencyExchanged;

    public string UserId { get; private set; } = "";
    public bool IsOpen { get; private set; }

    public void Open() => StoreReady?.Invoke();
    public void RequestNew() { }

    public void Show()
    {
        IsOpen = true;
        Opened?.Invoke();
    }

    public void SetUserId(string id) => UserId = id;
    /// <summary>
    /// Raises both events even when a flag is false, the product before the reward.
    /// </summary>
    public void Announce(bool hasProduct, bool hasReward)
    {
        NewProduct?.Invoke(hasProduct);
        NewReward?.Invoke(hasReward);
    }

    public void Exchange(string payload) => CurrencyExchanged?.Invoke(payload);

    public void Leave()
    {
        IsOpen = false;
        StoreExited?.Invoke();
    }
}
