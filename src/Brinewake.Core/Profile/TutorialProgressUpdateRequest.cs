namespace Brinewake.Core.Profile;

/// <summary>Carries nothing but the point that the tutorial has reached.</summary>
public sealed class TutorialProgressUpdateRequest() : ProfileRequest("TutorialProgressUpdateRequest")
{
    public override bool ShouldSaveTutorialProgress() => true;
    public override BaseResponse Execute(SimulatorProfileContainer container) => new();
}
