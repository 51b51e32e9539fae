/*
 * Gives typed access to the resource manager's weapon settings factory; another type there fails
 * the cast.
 */
namespace Brinewake.Battle.Items;

public static class BattleResources
{
    extension(ResourcesManager)
    {
        public static ItemSettingsFactory WeaponSettingsFactory => (ItemSettingsFactory)ResourcesManager.Instance.weaponSettingsFactory;
    }
}
