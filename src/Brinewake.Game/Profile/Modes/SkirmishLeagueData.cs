/*
 * Holds a skirmish league's template id and its opponents for the client.
 */
namespace Brinewake.Profile.Modes;

public sealed class SkirmishLeagueData
{
    public string templateId = "";
    public SkirmishLeagueEnemy[] users = [];
}
