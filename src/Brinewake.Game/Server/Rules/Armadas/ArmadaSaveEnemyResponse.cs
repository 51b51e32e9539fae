/*
 * Returns the saved enemy build, which can be null, and the time at which the enemy search
 * started.
 */
using Newtonsoft.Json;

namespace Brinewake.Server.Rules.Armadas;

public sealed class ArmadaSaveEnemyResponse : BaseResponse
{
    [JsonProperty("enemy_build")] public ServerArmadaEnemyBuild? enemyBuild;
    [JsonProperty("find_enemy_start_time")] public long findEnemyStartTime;
}
