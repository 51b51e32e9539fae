/*
 * Tells four kinds apart by explicit numbers, which reordering leaves unchanged.
 */
namespace Brinewake.Core.Profile;

public enum TemplateNotificationType
{
    Ship = 0,
    Equipment = 1,
    Captain = 2,
    GameMode = 3,
}
