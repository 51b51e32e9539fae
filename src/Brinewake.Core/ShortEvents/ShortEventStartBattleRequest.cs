/*
 * Starts a battle against a generated opponent and notes the event's id in the container.
 * ShortEventBattleEndedRequest reads that id to find the points and rewards, and
 * ShortEventsGetInfoRequest uses it to keep the points of an event that ends during the battle.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.ShortEvents;

public sealed class ShortEventStartBattleRequest(string eventId) : BaseStartBattleRequest("ShortEventStartBattleRequest")
{
    [JsonProperty("event_id")] public string eventId = eventId;

    [JsonConstructor] ShortEventStartBattleRequest() : this("") { }

    protected override BaseResponse Start(SimulatorProfileContainer container)
    {
        var (profile, answer) = (container.profile, new BaseStartBattleResponse { enemy = GeneratedOpponent.For(container.profile, out _) });
        (container.currentBattleType, container.currentBattleShortEventId) = (BattleType.ShortEvent, eventId);
        DamageShips(container, answer);
        ValidateTrialBattle(container, [profile.activeShip], answer);
        return answer;
    }
}
