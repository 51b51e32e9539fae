namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>The player has reached a new level, or will when what he has won arrives.</summary>
public sealed class LevelUpCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.GetExperienceToNextLevel() is var needed and not 0
        && (UserProfile.isPlayerLevelUp || UserProfile.Instance.experience + UserProfile.DeferredRecourcesReward.experience >= needed);
}
