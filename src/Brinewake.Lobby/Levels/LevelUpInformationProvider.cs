namespace Brinewake.Lobby.Levels;

/// <summary>Announces levels that the player reached just before he left the game.</summary>
public sealed class LevelUpInformationProvider(InformationController informationController) : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.AFKIncome;
    public override bool HasInfoToShow() => UserProfile.Instance?.unseenLevels != null && BaseShownCheck();

    public override void ShowInfo()
    {
        UserProfile.isPlayerLevelUp = true;
        Open(Dialog.GloryRoad, true);
    }
}
