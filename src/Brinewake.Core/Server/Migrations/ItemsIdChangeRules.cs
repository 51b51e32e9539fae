namespace Brinewake.Core.Server.Migrations;

/// <summary>What has got another id between two formats of the document.</summary>
public sealed class ItemsIdChangeRules
{
    public int FromVersion, ToVersion;
    public Dictionary<string, string> Items = [], Ships = [], Captains = [], BattlePass = [];
    /// <summary>An empty new id: the league is gone.</summary>
    public Dictionary<string, string> SkirmishLeague = [];
}
