namespace Brinewake.Core.Server.Migrations;

/// <summary>Ids that changed between two format versions of the document.</summary>
public sealed class ItemsIdChangeRules
{
    public int FromVersion, ToVersion;
    public Dictionary<string, string> Items = [], Ships = [], Captains = [], BattlePass = [];
    /// <summary>An empty new id means that the league no longer exists.</summary>
    public Dictionary<string, string> SkirmishLeague = [];
}
