namespace Brinewake.Lobby.Ships;

public sealed partial class ShipChangeScreen : AbstractLobbyScreen
{
    public sealed record ScreenSettings
    {
        /// <summary>-1 for a new ship, else the one whose ship is replaced.</summary>
        public int shipyardSlot = -1;
        public string selectedTemplateId = "";
    }

    static readonly PerWorld<ScreenSettings> settings = new();

    /// <summary>Written by whoever opens the screen.</summary>
    public static ScreenSettings Settings { get => settings.Value; set => settings.Value = value; }
}
