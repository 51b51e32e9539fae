/*
 * Names the builds of both sides. The column keys are constants shared with ToRecord, so a record
 * is written under the names it is read by.
 */
namespace Brinewake.Core.Developers;

/// <summary>A battle between two builds, set up by developers.</summary>
public sealed class BattleTemplate : AbstractTemplate
{
    public const string PlayerBuildKey = "player_build_id", EnemyBuildKey = "enemy_build_id";

    [Needed(PlayerBuildKey)] public string playerBuildId = "";
    [Needed(EnemyBuildKey)] public string enemyBuildId = "";

    /// <summary>
    /// A given forcedId replaces the template's own id in the record.
    /// </summary>
    public Dictionary<string, string> ToRecord(string? forcedId = null) =>
        new() { ["id"] = forcedId ?? id, [PlayerBuildKey] = playerBuildId, [EnemyBuildKey] = enemyBuildId };
}
