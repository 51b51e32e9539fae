/*
 * Clears the choice and takes one booster from the profile. If that succeeds, the id goes to the
 * container for this battle and to the stake, from which it can be returned after a crash.
 */
namespace Brinewake.Core.Boosters;

/// <summary>Uses up the chosen booster as the battle begins.</summary>
public sealed class BoosterEnableRequest() : ProfileRequest("BoosterActivateRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var profile = container.profile;
        if (profile.activeBoosterId is not { } id || !BoosterTemplateList.TryGetValue(id, out var template)) return new BaseResponse();
        profile.activeBoosterId = "";
        if (profile.UseBooster(id))
        {
            container.activeBooster = id;
            // Skipped when there is no stake.
            container.battleStake?.booster = id;
            ServerEventsManager.SendBoosterEvent(ServerBoosterController.Create(template) != null, (int)template.type, id);
        }
        // A used-up entry is removed, also when UseBooster has just failed with the count at 0.
        if (profile.GetBooster(id)?.count == 0) profile.RemoveBooster(id);
        return new BaseResponse();
    }
}
