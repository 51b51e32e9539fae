using System.Globalization;

namespace Brinewake.Lobby.Developers.ShipGrid;

public sealed class ShipUpdatePriceInput : Component
{
    public required Text updateValue;
    public required TextInput updatePrice;

    /// <summary>An empty field means 0. Any other invalid text must cause an error instead of becoming a price.</summary>
    public int Price => updatePrice.Value.Length == 0 ? 0 : int.Parse(updatePrice.Value, CultureInfo.InvariantCulture);

    public void Init(int upgrade, int price) => (updateValue.Value, updatePrice.Value) = ($"{upgrade}", $"{price}");
}
