using System.Globalization;

namespace Brinewake.Lobby.Developers.ShipGrid;

public sealed class ShipUpdatePriceInput : Component
{
    public required Text updateValue;
    public required TextInput updatePrice;

    /// <summary>A blank field asks for nothing.</summary>
    public int Price => int.TryParse(updatePrice.Value, CultureInfo.InvariantCulture, out var price) ? price : 0;

    public void Init(int upgrade, int price) => (updateValue.Value, updatePrice.Value) = ($"{upgrade}", $"{price}");
}
