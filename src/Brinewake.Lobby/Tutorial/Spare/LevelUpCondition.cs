namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>True if the player has reached a new level, or will reach it with the experience that he has won.</summary>
public sealed class LevelUpCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.GetExperienceToNextLevel() is var needed and not 0
        && (UserProfile.isPlayerLevelUp || UserProfile.Instance.experience + UserProfile.DeferredRecourcesReward.experience >= needed);
}
