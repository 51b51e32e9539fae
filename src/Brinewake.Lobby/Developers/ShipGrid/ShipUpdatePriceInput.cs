using System.Globalization;

namespace Brinewake.Lobby.Developers.ShipGrid;

public sealed class ShipUpdatePriceInput : Component
{
    public required Text updateValue;
    public required TextInput updatePrice;

    public int Price => int.Parse(updatePrice.Value, CultureInfo.InvariantCulture);

    public void Init(int upgrade, int price) => (updateValue.Value, updatePrice.Value) = ($"{upgrade}", $"{price}");
}
