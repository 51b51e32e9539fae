namespace Brinewake.Core.Armada;

/// <summary>The player's ship after a won battle, as she enters the next one.</summary>
public sealed class SavedShipData(string id) : CarriedShip
{
    public readonly string id = id;
}
