namespace Brinewake.Lobby.Items;

/// <summary>What holds a card and has the name of its content.</summary>
public sealed class RewardCardContainer : Component
{
    public LocalizationKey? itemName;
}
