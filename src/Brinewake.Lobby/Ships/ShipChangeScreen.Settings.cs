namespace Brinewake.Lobby.Ships;

public sealed partial class ShipChangeScreen : AbstractLobbyScreen
{
    public sealed record ScreenSettings
    {
        /// <summary>The slot whose ship is replaced, or -1 for an additional ship.</summary>
        public int shipyardSlot = -1;
        public string selectedTemplateId = "";
    }

    static readonly PerWorld<ScreenSettings> settings = new();

    /// <summary>Set by the code that opens the screen.</summary>
    public static ScreenSettings Settings { get => settings.Value; set => settings.Value = value; }
}
