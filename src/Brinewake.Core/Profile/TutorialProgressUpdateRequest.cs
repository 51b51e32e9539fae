/*
 * Leaves the profile alone: Execute gives an empty answer, and the overridden
 * ShouldSaveTutorialProgress asks for the save.
 */
namespace Brinewake.Core.Profile;

/// <summary>Only saves the tutorial's progress.</summary>
public sealed class TutorialProgressUpdateRequest() : ProfileRequest("TutorialProgressUpdateRequest")
{
    public override bool ShouldSaveTutorialProgress() => true;
    public override BaseResponse Execute(SimulatorProfileContainer container) => new();
}
