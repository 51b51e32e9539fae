namespace Brinewake.Lobby.Equipment;

/// <summary>Somebody's ship with all that stands on it.</summary>
public sealed partial class EquipmentPreviewScreen
{
    protected override Ship MakeShip() => new(Settings.shipData!, false, UserProfile.Instance);
    protected override ICollection<int>? Upgrades => null;

    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.ShowNamePanel(ShipTemplateList.Get(Settings.shipData!.templateId).GetLocalizationNameKey());
    }

    /// <summary>Free cells mean something only to who fills them.</summary>
    protected override void OnShipLoaded() => View.Grid.slotsGrid.Active = false;
}
