namespace Brinewake.Lobby.Equipment;

public sealed partial class EquipmentScreen : AbstractLobbyScreen
{
    public sealed record EquipmentSettings
    {
        public bool hideChangeShipButtons, backToSkirmish;
        public ProfileData? opponentData;
        /// <summary>The current ship, unless another one is named.</summary>
        public string shipId = UserProfile.Instance.activeShip;
    }

    static readonly PerWorld<EquipmentSettings> settings = new();

    /// <summary>Written by whoever opens the screen.</summary>
    public static EquipmentSettings Settings { get => settings.Value; set => settings.Value = value; }
}
