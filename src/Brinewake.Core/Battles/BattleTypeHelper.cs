/*
 * Tells whether a battle is one of the fake types and which localization key names it. Types
 * without their own key, such as Campaign, use the skirmish text.
 */
namespace Brinewake.Core.Battles;

public static class BattleTypeHelper
{
    public static bool IsFake(BattleType type) => type is BattleType.Fake or BattleType.FakeEditor;

    public static string LocalizationKey(BattleType type) => type switch
    {
        BattleType.Raid => "battle_type_raid_debriefing",
        BattleType.Armada => "battle_type_navy_debriefing",
        _ => "battle_type_skirmish",
    };
}
