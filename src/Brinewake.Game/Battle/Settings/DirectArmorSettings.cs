/*
 * Adds a task point to ItemSettings, present from the start.
 */
namespace Brinewake.Battle.Settings;

public sealed class DirectArmorSettings : ItemSettings
{
    public ItemTaskPoint taskPoint = new();
}
