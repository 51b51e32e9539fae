namespace Brinewake.Lobby.Equipment;

public sealed partial class EquipmentPreviewScreen : AbstractDeckScreen
{
    public sealed record ScreenSettings
    {
        public ShipData? shipData;
    }

    static readonly PerWorld<ScreenSettings> settings = new();

    /// <summary>Set by the code that opens the screen.</summary>
    public static ScreenSettings Settings { get => settings.Value; set => settings.Value = value; }
}
