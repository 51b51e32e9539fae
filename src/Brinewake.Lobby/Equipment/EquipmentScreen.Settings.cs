namespace Brinewake.Lobby.Equipment;

public sealed partial class EquipmentScreen : AbstractLobbyScreen
{
    public sealed record EquipmentSettings
    {
        public bool hideChangeShipButtons, backToSkirmish;
        public ProfileData? opponentData;
        /// <summary>Left empty, it is the current ship.</summary>
        public string shipId = "";
    }

    static readonly PerWorld<EquipmentSettings> settings = new();

    /// <summary>Written by whoever opens the screen.</summary>
    public static EquipmentSettings Settings { get => settings.Value; set => settings.Value = value; }
}
