/*
 * Moves a ship's condition between a raid's saved records and the ships that fight. Loading and
 * preparing both check the record with IsOf, so one made for another ship template is ignored.
 * Saving writes the ship and its holes back. The player's record must exist before preparing or
 * saving, whereas the enemy's is created when it is first needed.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Battle.Raids;

/// <summary>Carries ships from battle to battle in a raid.</summary>
public static class RaidShips
{
    extension(RaidDataManager raid)
    {
        public void LoadPlayerShip(Ship ship) => Load(raid.CurrentPlayerShipData, ship);
        public void LoadEnemyShip(Ship ship) => Load(raid.CurrentEnemyShipData, ship);

        public void PreparePlayerShipToRaidBattle(Ship ship, SimpleBattleLogic rules) =>
            Prepare(ship, rules, raid.CurrentPlayerShipData, raid.GetShipAmulets(raid.CurrentPlayerShipData!.uniqueId));
        public void PrepareEnemyShipToRaidBattle(Ship ship, SimpleBattleLogic rules) =>
            Prepare(ship, rules, raid.CurrentEnemyShipData, raid.GetShipAmulets(raid.CurrentEnemyBuildId));

        public void SavePlayerShip(Ship ship, List<ShipDamageInfo> holes) => raid.CurrentPlayerShipData!.Store(ship, holes);

        public void SaveEnemyShip(Ship ship, List<ShipDamageInfo> holes)
        {
            // Only the first save creates the record; later ones reuse it. An enemy without a
            // captain gets an empty captain id.
            raid.Data.currentEnemyState ??= new()
            {
                shipTemplateId = ship.Data.templateId,
                captainTemplateId = ship.Captain?.templateId ?? "",
                uniqueId = raid.CurrentEnemyBuildId,
            };
            raid.Data.currentEnemyState.Store(ship, holes);
        }
    }

    static bool IsOf(Ship ship, [NotNullWhen(true)] RaidShipData? record) => record?.shipTemplateId == ship.Data.templateId;

    /// <summary>Dead sailors stay dead; all others can be resurrected as in their first battle.</summary>
    static void Load(RaidShipData? record, Ship ship)
    {
        if (IsOf(ship, record)) record.Restore(ship, sailor => sailor.CurrentHp == 0);
    }

    static void Prepare(Ship ship, SimpleBattleLogic rules, RaidShipData? record, List<string> amulets)
    {
        // Holes need a matching record, but the amulets' abilities are added either way, so a ship
        // without a saved state still gets them.
        if (IsOf(ship, record)) record.ReopenHoles(ship, rules);
        foreach (var ability in AmuletsTemplateList.AbilitiesOf(amulets)) ship.AddBattleAbility(ability, null);
    }
}
