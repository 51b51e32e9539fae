namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>A card that items can be dragged from.</summary>
public interface IEquipmentItem
{
    Shape Shape { get; }
    string GetItemTemplateId();
    BaseItem InstantiateItem();
    void SelectCard(bool value);
}
