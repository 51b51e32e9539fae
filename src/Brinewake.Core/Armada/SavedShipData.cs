namespace Brinewake.Core.Armada;

/// <summary>The ship that has won a fight, for the next one.</summary>
public sealed class SavedShipData(string id) : CarriedShip
{
    public readonly string id = id;
}
