namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>The selected cards. Each click on the deck places another item of that type.</summary>
public sealed class EquipmentPaletteSettings
{
    public readonly List<IEquipmentItem> equipmentItems = [];

    public bool isPaletteMode { get; private set; }
    public IEquipmentItem? equipmentItemBrush { get; private set; }

    public void AddItem(IEquipmentItem card) => equipmentItems.Add(card);
    public void ClearItems() => equipmentItems.Clear();

    public void SetPaletteMode(bool isActive, IEquipmentItem? brush)
    {
        foreach (var card in equipmentItems) if (card != brush) card.SelectCard(false);
        (isPaletteMode, equipmentItemBrush) = (isActive, brush);
    }
}
