/*
 * Shows an empty hull of the chosen ship on a grid, beside one card for each template in the
 * weapon, utility and crew lists. ShowSample sets up the grid before the cards, because each card
 * is given that grid together with the palette that the slots use as well.
 */
namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>An example deck with all existing items, to test what fits on a ship.</summary>
public sealed class SampleDeckEditor : Component, ISample
{
    readonly EquipmentPaletteSettings palette = new();

    public string ship = "ship_frigate_heron";
    public GridAxesType axes = GridAxesType.LookToRight;
    public float cell = 84;
    public required EquipmentGrid grid;
    public required Scroll cards;
    public required SceneObject cardsContainer;
    public required Template<EquipmentItemForEditor> cardTemplate;

    public void ShowSample()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        var shown = new Ship(new ShipData(ship), false, null);
        grid.Init(shown.Data.template.gridSize, shown.Slots, [], isPlayer: true, cell, axes);
        grid.AlignToParentByUsedSize();
        grid.SetEquipmentPaletteForAllSlots(palette);
        foreach (var template in WeaponTemplateList.Iterator.Concat<AbstractEquipmentTemplate>(UtilityEquipmentTemplateList.Iterator)
            .Concat(CrewTemplateList.Iterator))
            AddCard(template);
    }

    void AddCard(AbstractEquipmentTemplate template)
    {
        var card = cardTemplate.Copy(cardsContainer);
        // In the palette the card can be deselected by SetPaletteMode when another one becomes the
        // brush.
        palette.AddItem(card);
        card.Init(ProfileData.GetEquipment(template.id), cards, palette, grid, onClick: null);
    }
}
