/*
 * Stands between the rewards store and the lobby. OpenStore mutes the sound and shows the store;
 * its exit event restores the sound and raises onShopExit, which makes ScutiRewardHandler look for
 * rewards. Exchanges arrive as JSON and are handed to ServerConnection as transactions. The
 * constructor subscribes to the store's events, and Dispose undoes this.
 */
using Newtonsoft.Json;

namespace Brinewake.Lobby.Partners;

/// <summary>Opens the rewards store. Exchanges made there are stored at once and granted on the home screen.</summary>
public sealed class ScutiShopHandler : IDisposable
{
    readonly IRewardsStore store;
    readonly IAudioService audioService;

    public event Action<bool>? onNewProduct, onNewReward;
    public event Action? onShopExit;

    public bool HasNewItemsInScuti { get; private set; }
    public bool IsStoreReady { get; private set; }
    public bool IsStoreOpened { get; private set; }

    public ScutiShopHandler(IRewardsStore store, IAudioService audioService)
    {
        (this.store, this.audioService) = (store, audioService);
        store.StoreReady += OnStoreReady;
        store.NewProduct += OnNewProduct;
        store.NewReward += OnNewReward;
        store.CurrencyExchanged += OnCurrencyExchanged;
        store.StoreExited += OnStoreExited;
        // Comes after the subscriptions, so that an immediate answer is not missed.
        RequestNew();
    }

    public void Dispose()
    {
        store.StoreReady -= OnStoreReady;
        store.NewProduct -= OnNewProduct;
        store.NewReward -= OnNewReward;
        store.CurrencyExchanged -= OnCurrencyExchanged;
        store.StoreExited -= OnStoreExited;
    }

    public void RequestNew() => store.RequestNew();

    void OnStoreReady()
    {
        IsStoreReady = true;
        store.SetUserId(Utils.GetDeviceId(true));
    }

    void OnNewProduct(bool value)
    {
        // Kept as well as passed on, so that the state can be read without having heard the event.
        HasNewItemsInScuti = value;
        onNewProduct?.Invoke(value);
    }

    void OnNewReward(bool value) => onNewReward?.Invoke(value);

    public void OpenStore()
    {
        UserProfile.SendScreenChangeEvent("Scuti", "Home");
        audioService.MuteSound(true);
        // Set before Show, so that the state is right if the store raises an event during the
        // call.
        IsStoreOpened = true;
        store.Show();
    }

    void OnStoreExited()
    {
        audioService.MuteSound(false);
        // Cleared before onShopExit, so that listeners find the store closed.
        IsStoreOpened = false;
        onShopExit?.Invoke();
    }

    void OnCurrencyExchanged(string payload)
    {
        // Requires readable JSON, an id and a positive amount. An exchange with currencyEarned 0
        // ends in the warning and is not stored.
        if (Read(payload) is not { id.Length: > 0, currencyEarned: > 0 } transaction)
        {
            World.Current.Log.Warn("The rewards store tells of an exchange that brings nothing: " + payload);
            return;
        }
        ServerConnection.AddScutiTransaction(transaction);
        AnalyticsUtils.SendEvent("scuti_currency_exchange",
            new Dictionary<string, object> { ["scutis_spent"] = transaction.scutisSpent, ["currency_earned"] = transaction.currencyEarned });
    }

    static ScutiTransaction? Read(string payload)
    {
        // Broken JSON gives null, which the caller's pattern rejects like an incomplete exchange,
        // so a bad payload does not throw into the store's event.
        try { return JsonConvert.DeserializeObject<ScutiTransaction>(payload); }
        catch (JsonException) { return null; }
    }
}
