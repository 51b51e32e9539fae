namespace Brinewake.Core.Levels;

/// <summary>Remembers that the player's level has been announced to him.</summary>
public sealed class LevelShownRequest() : ProfileRequest("LevelShownRequest")
{
    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        container.profile.unseenLevels = null;
        return new BaseResponse();
    }
}
