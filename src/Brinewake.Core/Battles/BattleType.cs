/*
 * Lists the kinds of battle, with explicit numbers that survive reordering.
 */
namespace Brinewake.Core.Battles;

public enum BattleType
{
    Skirmish = 0,
    Campaign = 1,
    Fake = 2,
    Armada = 3,
    Raid = 4,
    FakeEditor = 5,
    ShortEvent = 6,
}
