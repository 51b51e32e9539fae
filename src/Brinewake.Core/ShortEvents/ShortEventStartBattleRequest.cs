using Newtonsoft.Json;

namespace Brinewake.Core.ShortEvents;

public sealed class ShortEventStartBattleRequest(string eventId) : BaseStartBattleRequest("ShortEventStartBattleRequest")
{
    [JsonProperty("event_id")] public string eventId = eventId;

    [JsonConstructor] ShortEventStartBattleRequest() : this("") { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var (profile, answer) = (container.profile, new BaseStartBattleResponse { enemy = GeneratedOpponent.For(container.profile, out _) });
        (container.currentBattleType, container.currentBattleShortEventId) = (BattleType.ShortEvent, eventId);
        DamageShips(profile, answer);
        ValidateTrialBattle(profile, [profile.activeShip], answer);
        return answer;
    }
}
