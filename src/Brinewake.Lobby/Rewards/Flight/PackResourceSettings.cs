namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>One kind of resource in one fly-in.</summary>
/// <param name="resourceContainer">The counter it flies to.</param>
/// <param name="addResourceCallback">Gives an amount to the player.</param>
public sealed record PackResourceSettings(RewardItemType resourceType, int amount, TopDataPanel.ResourceContainer? resourceContainer,
    Action<int> addResourceCallback)
{
    /// <summary>Parts under way.</summary>
    public int totalParts { get; set; }
    /// <summary>Seconds until the next pack may start.</summary>
    public float fullAnimationTime { get; set; }
}
