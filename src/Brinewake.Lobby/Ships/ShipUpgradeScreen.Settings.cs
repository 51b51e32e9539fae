namespace Brinewake.Lobby.Ships;

public sealed partial class ShipUpgradeScreen : AbstractDeckScreen
{
    public sealed record ScreenSettings
    {
        public string shipTemplate = "";
    }

    static readonly PerWorld<ScreenSettings> settings = new();

    /// <summary>Set by the code that opens the screen.</summary>
    public static ScreenSettings Settings { get => settings.Value; set => settings.Value = value; }
}
