namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>One kind of resource that flies to its counter as a pack of icons.</summary>
/// <param name="resourceContainer">The counter.</param>
/// <param name="addResourceCallback">Adds an amount to the player's profile.</param>
public sealed record PackResourceSettings(RewardItemType resourceType, int amount, TopDataPanel.ResourceContainer? resourceContainer,
    Action<int> addResourceCallback)
{
    /// <summary>Icons that have not arrived yet.</summary>
    public int totalParts { get; set; }
    /// <summary>Seconds until the next pack may start.</summary>
    public float fullAnimationTime { get; set; }
}
