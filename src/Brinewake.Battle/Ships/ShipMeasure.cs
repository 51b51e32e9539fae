/*
 * Answers questions about power and captains by building a temporary Ship from saved data; Power
 * and Print require the owner to have a current ship.
 */
namespace Brinewake.Battle.Ships;

public sealed class ShipMeasure : IShipMeasure
{
    public float Power(ProfileData owner) => Utils.GetShipPower(Current(owner, false));
    public string Print(ProfileData owner, bool isEnemy) => Current(owner, isEnemy).Print();
    public bool CanCarry(CaptainTemplate captain, ShipData ship, ProfileData owner) =>
        Utils.WillCaptainFitOnShip(captain, new Ship(ship, false, owner));
    static Ship Current(ProfileData owner, bool isEnemy) => new(owner.GetCurrentShip()!, isEnemy, owner);
}
