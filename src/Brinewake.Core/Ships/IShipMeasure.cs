namespace Brinewake.Core.Ships;

/// <summary>What only a ship in battle can tell, for those who choose opponents and crews.</summary>
public interface IShipMeasure
{
    float Power(ProfileData owner);
    /// <summary>A line for the log.</summary>
    string Print(ProfileData owner, bool isEnemy);
    bool CanCarry(CaptainTemplate captain, ShipData ship, ProfileData owner);
}
