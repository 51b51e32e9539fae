/*
 * Lets the subclass change the profile in Update and then answers with the fight count and its
 * time stamp, so the answer shows the state after that change.
 */
namespace Brinewake.Core.Armada;

/// <summary>Reports how many armadas the player may still start.</summary>
public abstract class ArmadaInfoRequest(string id) : ProfileRequest(id)
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        Update(container.profile);
        return new ArmadaInfoResponce
        {
            availableFights = container.profile.armadaAvailableFights,
            availableFightsAddedLastTime = container.profile.armadaAvailableFightsAddedLastTime,
        };
    }

    protected abstract void Update(ServerProfileData profile);
}
