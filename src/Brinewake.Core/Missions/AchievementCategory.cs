/*
 * Groups achievements; AchievementTemplate reads the value from the column "category".
 */
namespace Brinewake.Core.Missions;

public enum AchievementCategory
{
    [Name("")] None,
    [Name("general")] General,
    [Name("items")] Items,
    [Name("battles")] Battles,
    [Name("shop")] Shop,
}
