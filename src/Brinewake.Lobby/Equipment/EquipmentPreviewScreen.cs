namespace Brinewake.Lobby.Equipment;

/// <summary>Shows somebody's ship with everything on it.</summary>
public sealed partial class EquipmentPreviewScreen
{
    protected override Ship MakeShip() => new(Settings.shipData!, false, UserProfile.Instance);
    protected override ICollection<int>? Upgrades => null;

    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.ShowNamePanel(ShipTemplateList.Get(Settings.shipData!.templateId).GetLocalizationNameKey());
    }

    /// <summary>Empty cells are hidden, since nothing can be placed here.</summary>
    protected override void OnShipLoaded() => View.Grid.slotsGrid.Active = false;
}
