/*
 * Gives the base a single count: the highest level in the table minus the player's own.
 */
namespace Brinewake.Core.Missions.Restrictions;

/// <summary>Levels of the player.</summary>
public sealed class AvailableLevelsRestriction : AvailableUpgradesRestriction
{
    protected override IEnumerable<int> Left(ServerProfileData player) => [LevelTemplateList.Instance.GetMaxLevel() - player.level];
}
