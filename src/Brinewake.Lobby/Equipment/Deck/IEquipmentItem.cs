namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>A card from which items can be taken.</summary>
public interface IEquipmentItem
{
    Shape Shape { get; }
    string GetItemTemplateId();
    BaseItem InstantiateItem();
    void SelectCard(bool value);
}
