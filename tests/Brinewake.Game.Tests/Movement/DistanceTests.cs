/*
 * Checks that the distance a ship prefers follows from its deck: a lone cannon keeps it far off,
 * while two brawlers or two fire siphons beside the cannon draw it close.
 */
namespace Brinewake.Game.Tests.Movement;

public class DistanceTests
{
    const string Cannon = "0-1-crew_gunner-0,0-1-weapon_iron_cannon-1";

    [TestCase(Cannon, ExpectedResult = BattleDistance.High)]
    [TestCase(Cannon + ",0-2-crew_brawler-0,0-3-crew_brawler-0", ExpectedResult = BattleDistance.Low)]
    // They only reach half way.
    [TestCase(Cannon + ",0-2-crew_gunner-0,0-2-weapon_fire_siphon-1,0-3-crew_gunner-0,0-3-weapon_fire_siphon-1", ExpectedResult = BattleDistance.Low)]
    public BattleDistance The_deck_decides_how_close_a_ship_comes(string deck)
    {
        using var arena = new Arena(null, deck, "0-1-crew_deckhand-0");
        var way = new ShipMoveData(arena.Ship, true);
        // Must run before favoriteDistance is read, since the deck is weighed here.
        way.RecalculateFavoriteDistance(new(arena.FoeShip, false));
        return way.favoriteDistance;
    }
}
