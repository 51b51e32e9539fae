/*
 * Names the kind of effect that a result reports; Basic is 0 and therefore applies when nothing is
 * set.
 */
namespace Brinewake.Battle.Attacks;

public enum AttackType
{
    Basic = 0,
    Fire = 1,
    Repair = 2,
    RepairExact = 3,
    RepairHull = 4,
    AllSlots = 5,
    NeighboringSlots = 6,
    HullOnly = 7,
    ExactSlot = 8,
    Unstopable = 9,
    BattleEnd = 10,
}
