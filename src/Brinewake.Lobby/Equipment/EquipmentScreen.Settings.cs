namespace Brinewake.Lobby.Equipment;

public sealed partial class EquipmentScreen : AbstractLobbyScreen
{
    public sealed record EquipmentSettings
    {
        public bool hideChangeShipButtons, backToSkirmish;
        public ProfileData? opponentData;
        /// <summary>Defaults to the current ship.</summary>
        public string shipId = UserProfile.Instance.activeShip;
    }

    static readonly PerWorld<EquipmentSettings> settings = new();

    /// <summary>Set by the code that opens the screen.</summary>
    public static EquipmentSettings Settings { get => settings.Value; set => settings.Value = value; }
}
