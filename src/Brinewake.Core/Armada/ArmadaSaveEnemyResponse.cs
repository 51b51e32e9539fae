/*
 * Returns the opponent's build together with the start time of the search.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class ArmadaSaveEnemyResponse : BaseResponse
{
    [JsonProperty("enemy_build")] public ServerArmadaEnemyBuild? enemyBuild;
    [JsonProperty("find_enemy_start_time")] public long findEnemyStartTime;
}
