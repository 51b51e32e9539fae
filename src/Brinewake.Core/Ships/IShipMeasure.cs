namespace Brinewake.Core.Ships;

/// <summary>Values that only the battle code can calculate, needed to choose opponents and captains.</summary>
public interface IShipMeasure
{
    float Power(ProfileData owner);
    /// <summary>A description for the log.</summary>
    string Print(ProfileData owner, bool isEnemy);
    bool CanCarry(CaptainTemplate captain, ShipData ship, ProfileData owner);
}
