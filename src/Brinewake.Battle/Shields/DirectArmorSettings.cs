/*
 * Adds a task point to the settings that Shield creates by default.
 */
namespace Brinewake.Battle.Shields;

public sealed class DirectArmorSettings : ItemSettings
{
    public ItemTaskPoint taskPoint = new();
}
