/*
 * A league's template id and its rivals, both empty until set.
 */
namespace Brinewake.Core.Skirmish;

public sealed class SkirmishLeagueData
{
    public string templateId = "";
    public SkirmishLeagueEnemy[] users = [];
}
