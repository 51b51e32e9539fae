namespace Brinewake.Lobby.Tutorial.Conditions;

/// <summary>Neither a new level nor what has been won is still to be shown.</summary>
public sealed class NoLevelUpCondition : Component, IRunCondition
{
    public bool Check() => !UserProfile.isPlayerLevelUp && UserProfile.DeferredRecourcesReward.IsEmpty;
}
