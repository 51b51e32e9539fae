/*
 * Starts the battle against the opponent that SkirmishPrepareBattleRequest stored, so that request
 * must come first. Start also notes the opponent, the battle type and the predefined flag in the
 * container, where SkirmishBattleEndedRequest reads the opponent and the flag to settle the
 * result.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Skirmish;

public sealed class SkirmishStartBattleRequest(bool predefined) : BaseStartBattleRequest("SkirmishStartBattleRequest")
{
    [JsonProperty] public bool predefined = predefined;

    [JsonConstructor] SkirmishStartBattleRequest() : this(false) { }

    protected override BaseResponse Start(SimulatorProfileContainer container)
    {
        var (profile, answer) = (container.profile, new BaseStartBattleResponse { enemy = container.skirmishEnemy });
        (container.lastEnemy, container.currentBattleType, container.lastEnemyPredefined) =
            (container.skirmishEnemy, BattleType.Skirmish, predefined);
        if (GameParameters.damageShipInSkirmish) DamageShips(container, answer);
        ValidateTrialBattle(container, [profile.activeShip], answer);
        return answer;
    }
}
