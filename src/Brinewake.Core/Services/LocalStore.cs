using System.Globalization;
using Newtonsoft.Json;

namespace Brinewake.Core.Services;

/// <summary>A store that takes no money. Its prices come from content/store.json and only show what a product would cost.</summary>
public sealed class LocalStore : IStore
{
    readonly Lazy<Dictionary<string, decimal>> prices =
        new(() => JsonConvert.DeserializeObject<Dictionary<string, decimal>>(File.ReadAllText(Path.Combine(Folders.Content, "store.json")))!);

    public bool IsAvailable => true;
    public event Action BecameAvailable { add { } remove { } }
    public StorePrice? GetPrice(string storeId) =>
        prices.Value.TryGetValue(storeId, out var price) ? new(string.Create(CultureInfo.InvariantCulture, $"$ {price:0.00}"), price) : null;
}
