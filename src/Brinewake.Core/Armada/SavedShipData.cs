namespace Brinewake.Core.Armada;

/// <summary>The ship that has won a battle, on either side, as she enters the next one.</summary>
public sealed class SavedShipData(string id) : CarriedShip
{
    public readonly string id = id;
}
