/*
 * Resets the missions through MissionsManager and answers with a plain BaseResponse instead of
 * task data.
 */
namespace Brinewake.Core.Developers;

public sealed class ResetMissionsProgressRequest() : DeveloperRequest("ResetMissionsProgressRequest")
{
    protected override BaseResponse Run(SimulatorProfileContainer container)
    {
        MissionsManager.ResetMissions(container);
        return new BaseResponse();
    }
}
