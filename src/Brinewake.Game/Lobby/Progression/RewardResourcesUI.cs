namespace Brinewake.Lobby.Progression;

/// <summary>Flies rewards into the counters.</summary>
public sealed partial class RewardResourcesUI : Component, ISceneService
{
    public bool InProgress { get; private set; }
}
