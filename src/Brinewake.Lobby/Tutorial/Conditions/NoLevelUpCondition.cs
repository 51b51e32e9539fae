namespace Brinewake.Lobby.Tutorial.Conditions;

/// <summary>True if no new level and no won rewards are still to be shown.</summary>
public sealed class NoLevelUpCondition : Component, IRunCondition
{
    public bool Check() => !UserProfile.isPlayerLevelUp && UserProfile.DeferredRecourcesReward.IsEmpty;
}
