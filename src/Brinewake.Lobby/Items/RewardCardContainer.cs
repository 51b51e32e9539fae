/*
 * Gives access to the place of one reward card: the card is the first child of cardTransform, or
 * of the component's own object if that is unset, and null while there is no child.
 */
namespace Brinewake.Lobby.Items;

/// <summary>Contains a card and the name of its content.</summary>
public sealed class RewardCardContainer : Component
{
    public LocalizationKey? itemName;
    public SceneObject? cardTransform;

    public LocalizationKey? GetItemName() => itemName;
    public SceneObject GetCardTransform() => cardTransform ?? Object;
    public SceneObject? GetCard() => GetCardTransform().Children is [var card, ..] ? card : null;
    public void SetActive(bool value) => Object.Active = value;
}
