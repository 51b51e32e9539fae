/*
 * Turns elapsed time into armadas. The stored time moves forward by one whole period for each
 * armada added, so the rest counts towards the next: with a period of 100 and 250 passed, two are
 * added and 50 remain.
 */
namespace Brinewake.Core.Armada;

/// <summary>Adds the armadas that have come back with time, up to the maximum.</summary>
public sealed class GetArmadaInfoRequest() : ArmadaInfoRequest("GetArmadaInfoRequest")
{
    protected override void Update(ServerProfileData profile)
    {
        var (now, period) = (Utils.GetCurrentTime(), Math.Max(1, Utils.GetTime(GameParameters.ArmadaFightCooldownTime)));
        if (profile.armadaAvailableFightsAddedLastTime == 0) profile.armadaAvailableFightsAddedLastTime = now;
        while (now - profile.armadaAvailableFightsAddedLastTime >= period)
        {
            if (profile.armadaAvailableFights >= GameParameters.ArmadaTotalFights)
            {
                // A full stock clears the clock; the next request starts it anew from its own
                // time, so surplus periods are not credited.
                profile.armadaAvailableFightsAddedLastTime = 0;
                return;
            }
            profile.armadaAvailableFightsAddedLastTime += period;
            profile.armadaAvailableFights++;
        }
    }
}
