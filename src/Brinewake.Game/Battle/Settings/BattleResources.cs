/*
 * Offers the weapon settings factory as a property of ResourcesManager, cast to the type that
 * battle code needs.
 */
namespace Brinewake.Battle.Settings;

public static class BattleResources
{
    extension(ResourcesManager)
    {
        public static ItemSettingsFactory WeaponSettingsFactory => (ItemSettingsFactory)ResourcesManager.Instance.weaponSettingsFactory;
    }
}
